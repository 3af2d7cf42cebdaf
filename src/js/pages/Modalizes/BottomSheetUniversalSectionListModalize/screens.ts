/*
 * Registers the section list and the text sheet, each with its own deferred import.
 */
import { registerScreens } from '@/services/navigation';

registerScreens({
  BottomSheetUniversalSectionListModalize: () => import('./BottomSheetUniversalSectionListModalize'),
  BottomSheetStringValueViewComponent: () => import('./BottomSheetStringValueViewComponent'),
});
