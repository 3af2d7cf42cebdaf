import { localNotifyService } from '@/services/toasts';
import { VerticalLayoutAnimationNext } from '@/utils/layoutAnimation';
import type { BlocksOfFieldsStore } from './BlocksOfFieldsStore';
import { type FieldErrors, readFieldError } from './errors';

const FIX_MARKED_FIELDS = 'Исправьте подсвеченные поля';

export interface RefusalTexts {
  /** The toast if all messages are shown at their fields; null for no toast. */
  allMarked?: string | null;
  /** Creates the toast for errors without a visible field. Gets their first messages by external id. */
  unseen?: (messages: Record<string, unknown>) => string;
}

/** Every message of an entry, those of single rows among them. */
export const textsOf = (message: unknown): string[] =>
  typeof message === 'string' ? [message] : Object.values(message ?? {}).flatMap(textsOf);

/** Marks the refused fields, and shows a toast for errors without a visible field. */
export function showRefusal(store: BlocksOfFieldsStore, errors: FieldErrors, texts: RefusalTexts = {}) {
  const { allMarked = FIX_MARKED_FIELDS, unseen = (messages) => textsOf(messages).join(' ') } = texts;
  VerticalLayoutAnimationNext();
  // `setErrors` scrolls to the first field, and `setErrorsUsingMapFields` also marks members of groups.
  if (!store.hasSteps) store.setErrors(errors);
  store.setErrorsUsingMapFields(errors);

  const shown = new Set(store.shownFields.map(({ fieldOptions }) => fieldOptions.external_id));
  const left = Object.entries(errors).flatMap(([id, entry]) =>
    entry && !shown.has(id) ? [[id, readFieldError(entry, false)] as const] : [],
  );
  const text = left.length > 0 ? unseen(Object.fromEntries(left)) : allMarked;
  if (text) void localNotifyService.showError(text);
}
