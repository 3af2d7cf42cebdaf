import { DEFAULT_SPACING } from '@/theme';

/** The heading of files without an author. */
export const DOC_ITEM_EMPTY_USER = { id: -1, fio: 'Платформа' } as const;

export const DOC_ITEM_HEIGHT = 14 * DEFAULT_SPACING;

export const EAV_MODEL_DOCS_TEXT_MAP = { ADD_FILES: 'Добавить файлы' } as const;
