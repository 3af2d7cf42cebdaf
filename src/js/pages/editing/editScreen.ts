import type { EavPage, EditPageInputs } from '@/eav/navigation';
import { popIfShown } from '@/eav/navigation';
import { NavigationService, type ScreenProps } from '@/services/navigation';

export const editing: EavPage = { page: 'edit' };

/** Closes a page in the way in which it was opened. It may already have been closed with other screens. */
export const closePage = ({ componentId, navigationProps }: EditPageInputs & ScreenProps): Promise<void> =>
  navigationProps?.openType === 'showModal'
    ? NavigationService.dismissModal(componentId)
    : popIfShown(componentId);
