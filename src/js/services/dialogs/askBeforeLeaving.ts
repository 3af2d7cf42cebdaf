import { DialogService } from './DialogService';

/** Asks the user before unsaved input is lost with its screen. Resolves after the answer. */
export const askBeforeLeaving = (leave: () => void, componentId?: string): Promise<void> =>
  new Promise((answered) => {
    DialogService.showStandardDialog({
      label: 'Выйти без сохранения',
      description: 'Действительно хотите выйти без сохранения?',
      isDestructive: true,
      discardText: 'Выйти',
      actionText: 'Отмена',
      about: componentId,
      onDiscard() {
        leave();
        answered();
      },
      onAccept: answered,
      onDismiss: answered,
    });
  });
