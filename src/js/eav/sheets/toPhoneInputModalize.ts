import type { IPhoneValue, PhoneValue } from '@/eav/forms';
import { MODALIZE_NAVIGATION_COMPONENTS, NavigationService } from '@/services/navigation';
import type { SheetTitle } from '@/services/sheets';
import type { PhoneCode } from '@/utils/countries';

export interface PhoneInputs {
  title: SheetTitle;
  placeholder?: string;
  /** Whether the number is required. */
  required?: boolean;
  initValue: IPhoneValue;
  fromCountryCodes: readonly PhoneCode[];
  onApply: (phone: PhoneValue) => void;
}

declare module '@/services/navigation/screenInputs' {
  interface ScreenInputs {
    PhoneInputModalize: PhoneInputs;
  }
}

export const toPhoneInputModalize = (passProps: PhoneInputs) =>
  NavigationService.showModalize({ name: MODALIZE_NAVIGATION_COMPONENTS.PhoneInputModalize.name, passProps });
