import { DialogService } from './DialogService';

/** What was typed goes with the screen: whoever leaves it unsaved is asked first. */
export const askBeforeLeaving = (leave: () => void) =>
  DialogService.showStandardDialog({
    label: 'Выйти без сохранения',
    description: 'Действительно хотите выйти без сохранения?',
    isDestructive: true,
    discardText: 'Выйти',
    actionText: 'Отмена',
    onDiscard: leave,
  });
