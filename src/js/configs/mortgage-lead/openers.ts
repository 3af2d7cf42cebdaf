import {
  NavigationService,
  NAVIGATION_COMPONENTS as SCREENS,
  MODALIZE_NAVIGATION_COMPONENTS as SHEETS,
} from '@/services/navigation';
import { Alpha } from '@/services/sheets';

interface Opened<P extends object> {
  passProps: P;
}

/** Compares the offers of banks; for a bid when it is given one. */
export const toMortgageCalculatorModalize = <P extends { bidModel?: unknown }>({ passProps }: Opened<P>) =>
  NavigationService.showModal({ name: SHEETS.MortageCalculatorModalize.name, passProps });

export const toMortgageProgramBankOffersList = <P extends object>({ passProps }: Opened<P>) =>
  NavigationService.showModal({ name: SCREENS.MortgageProgramBankOffersList.name, passProps });

export const toMPSelectedBankOffersList = <P extends object>({ passProps }: Opened<P>) =>
  NavigationService.showModal({ name: SCREENS.MPSelectedBankOffersList.name, passProps });

export const toMortgageProgramBankOfferDiscount = <P extends object>({ passProps }: Opened<P>) =>
  NavigationService.showModal({
    name: SHEETS.MortgageProgramBankOfferDiscount.name,
    passProps,
    options: Alpha,
  });
