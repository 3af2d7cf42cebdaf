import { DialogService } from './DialogService';

/** What was typed goes with the screen: whoever leaves it unsaved is asked first. Resolves with the answer. */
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
