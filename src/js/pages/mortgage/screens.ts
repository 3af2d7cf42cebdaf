import { registerScreens } from '@/services/navigation';

registerScreens({
  MortageCalculatorModalize: () => import('./calculator/MortageCalculatorModalize'),
  MortgageProgramBankOffersList: () => import('./offers/MortgageProgramBankOffersList'),
  MortgageProgramBankOfferDiscount: () => import('./offers/MortgageProgramBankOfferDiscount'),
});

// Needs the forms, since the user can create the lead's client there.
registerScreens({ MPSelectedBankOffersList: () => import('./lead/MPSelectedBankOffersList') }, 'forms');
