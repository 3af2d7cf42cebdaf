import { MODALIZE_NAVIGATION_COMPONENTS, NavigationService } from '@/services/navigation';
import type { SheetTitle } from '@/services/sheets';

export interface StringValueViewInputs {
  headerTitle: SheetTitle;
  text: SheetTitle;
}

declare module '@/services/navigation/screenInputs' {
  interface ScreenInputs {
    BottomSheetStringValueViewComponent: StringValueViewInputs;
  }
}

/** Shows a long text in full. */
export const toBottomSheetStringValueViewComponent = (passProps: StringValueViewInputs) =>
  NavigationService.showModalize({
    name: MODALIZE_NAVIGATION_COMPONENTS.BottomSheetStringValueViewComponent.name,
    passProps,
  });
