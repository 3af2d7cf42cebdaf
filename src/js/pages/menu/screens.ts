/*
 * Registers the menu screen with a loader, so its module is imported only when that loader is
 * called.
 */
import { registerScreens } from '@/services/navigation';

registerScreens({ Menu: () => import('./Menu') });
