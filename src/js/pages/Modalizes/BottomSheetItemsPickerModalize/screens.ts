/*
 * Registers the items picker under its screen name, with a deferred import.
 */
import { registerScreens } from '@/services/navigation';

registerScreens({ BottomSheetItemsPickerModalize: () => import('./BottomSheetItemsPickerModalize') });
