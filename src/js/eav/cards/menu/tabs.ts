import type { IconName } from '@/base/icons';

/** The names of a card's sections. */
export enum EavPageModelDetailWrapperTabs {
  COMMENTS = 'COMMENTS',
  TASKS = 'TASKS',
  RELATIONS = 'RELATIONS',
  DOCS = 'DOCS',
}

/** The keys of the chips that stand for the sections. */
export enum ETabs {
  MAIN = 'main',
  COMMENTS = ' comments',
  TASKS = 'tasks',
  DOCS = 'docs',
  RELATIONS = 'relations',
}

export interface TabChip {
  key: ETabs;
  icon: IconName;
  title: string;
}

export const detailTabKeys: readonly TabChip[] = [
  { key: ETabs.MAIN, icon: 'File', title: 'Основное' },
  { key: ETabs.COMMENTS, icon: 'Chat', title: 'Комментарии' },
  { key: ETabs.DOCS, icon: 'Attach', title: 'Файлы' },
  { key: ETabs.RELATIONS, icon: 'Connection', title: 'Связи' },
  { key: ETabs.TASKS, icon: 'Task', title: 'Задачи' },
];

/** All chips, or those of the given keys in the order of the keys. */
export const getChipsPropByKeys = (keys?: readonly ETabs[]): readonly (TabChip | undefined)[] =>
  keys ? keys.map((key) => detailTabKeys.find((chip) => chip.key === key)) : detailTabKeys;
