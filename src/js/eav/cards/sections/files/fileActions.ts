import { useCallback } from 'react';
import type { IconName } from '@/base/icons';
import { toActionSheetModalize } from '@/services/sheets';
import { ColorTheme } from '@/theme';

interface FileAction {
  title: string;
  iconName: IconName;
  color: string;
}

const actions = {
  SELECT: { title: 'Выбрать', iconName: 'CheckboxDone', color: ColorTheme.BLUE_600P },
  DOWNLOAD: { title: 'Скачать', iconName: 'Download', color: ColorTheme.BLUE_600P },
  REPEAT: { title: 'Повторить загрузку', iconName: 'Repeat', color: ColorTheme.BLUE_600P },
  REMOVE: { title: 'Удалить', iconName: 'Bin', color: ColorTheme.Red_600P },
  REMOVE_LOCAL: { title: 'Удалить файл', iconName: 'Bin', color: ColorTheme.Red_600P },
} as const satisfies Record<string, FileAction>;

export type FileActionKey = keyof typeof actions;

const ofGood: readonly FileActionKey[] = ['SELECT', 'DOWNLOAD', 'REMOVE'];
const ofFailed: readonly FileActionKey[] = ['REPEAT', 'REMOVE_LOCAL'];

export type FileActionHandlers = Readonly<Record<FileActionKey, (id: number) => void>>;
export type OpenFileActions = (id: number, isOk: boolean) => void;

/** Opens what can be done to one file. */
export const useItemActionsFileModalize = (handlers: FileActionHandlers): OpenFileActions =>
  useCallback(
    (id, isOk) =>
      void toActionSheetModalize<FileActionKey>({
        sections: [
          {
            key: String(id),
            data: (isOk ? ofGood : ofFailed).map((key) => {
              const { title, iconName, color } = actions[key];
              return { key, title, iconName, iconProps: { Stroke: color } };
            }),
          },
        ],
        onKeySelected: (key) => handlers[key](id),
      }),
    [handlers],
  );
