import type { IResultLocationByGeocode } from '@/eav/forms';
import {
  NavigationService,
  NAVIGATION_COMPONENTS as SCREENS,
  MODALIZE_NAVIGATION_COMPONENTS as SHEETS,
} from '@/services/navigation';
import type { SheetTitle } from '@/services/sheets';
import type { GeoPoint } from '@/utils/geo';

export interface AddressPickerInputs {
  /** What the field holds now. */
  address?: IResultLocationByGeocode;
  /** Called with the chosen address before the picker closes. */
  onApply?: (address: IResultLocationByGeocode) => void;
}

declare module '@/services/navigation/screenInputs' {
  interface ScreenInputs {
    AddressPickerModalize: AddressPickerInputs;
    DefaultMapValueViewPage: MapValueInputs;
  }
}

/** Lets the user choose an address on a map that fills the screen. */
export const toAddressPickModalize = (passProps: AddressPickerInputs) =>
  NavigationService.showModal({ name: SHEETS.AddressPickerModalize.name, passProps });

export interface MapValueInputs {
  headerTitle: SheetTitle;
  coordinate: GeoPoint<number>;
}

/** Shows where one address lies, on the stack of the given screen. */
export const toDefaultMapValueViewPage = (componentId: string, passProps: MapValueInputs) =>
  NavigationService.push(componentId, { name: SCREENS.DefaultMapValueViewPage.name, passProps });
