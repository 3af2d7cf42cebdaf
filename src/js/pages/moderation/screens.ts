/*
 * Registers the moderation card under its screen name, with a loader that imports the module on
 * demand.
 */
import { registerScreens } from '@/services/navigation';

registerScreens({ ModerationModelDetail: () => import('./ModerationModelDetail') });
