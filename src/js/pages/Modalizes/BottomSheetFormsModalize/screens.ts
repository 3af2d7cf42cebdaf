/*
 * Registers the forms sheet under its screen name, with a deferred import.
 */
import { registerScreens } from '@/services/navigation';

registerScreens({ BottomSheetFormsModalize: () => import('./BottomSheetFormsModalize') });
