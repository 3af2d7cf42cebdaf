import { NavigationService } from '@/services/navigation';

/** Closes a screen after a request; the user may have left it meanwhile. */
export const popIfShown = (componentId: string): Promise<void> =>
  NavigationService.pop(componentId).catch(() => {});
