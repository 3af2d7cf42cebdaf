import type { EavModel } from '@/eav/model';
import { NavigationService, MODALIZE_NAVIGATION_COMPONENTS as SHEETS } from '@/services/navigation';

export interface MortgageCalculatorInputs {
  bidModel?: EavModel;
}

declare module '@/services/navigation/screenInputs' {
  interface ScreenInputs {
    MortageCalculatorModalize: MortgageCalculatorInputs;
  }
}

/** Compares the offers of banks, for a bid if one is given. */
export const toMortgageCalculatorModalize = ({ passProps }: { passProps: MortgageCalculatorInputs }) =>
  NavigationService.showModal({ name: SHEETS.MortageCalculatorModalize.name, passProps });
