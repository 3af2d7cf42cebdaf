import type { EavPage, EditPageInputs } from '@/eav/navigation';
import { popIfShown } from '@/eav/navigation';
import { NavigationService, type ScreenProps } from '@/services/navigation';

export const editing: EavPage = { page: 'edit' };

/** Closes a page the way it was opened. It may have gone meanwhile, with the screens around it. */
export const closePage = ({ componentId, navigationProps }: EditPageInputs & ScreenProps): Promise<void> =>
  navigationProps?.openType === 'showModal'
    ? NavigationService.dismissModal(componentId)
    : popIfShown(componentId);
