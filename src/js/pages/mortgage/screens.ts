import { registerScreens } from '@/services/navigation';

registerScreens({
  MortageCalculatorModalize: () => import('./calculator/MortageCalculatorModalize'),
  MortgageProgramBankOffersList: () => import('./offers/MortgageProgramBankOffersList'),
  MortgageProgramBankOfferDiscount: () => import('./offers/MortgageProgramBankOfferDiscount'),
});

// Its client can be created on the way.
registerScreens({ MPSelectedBankOffersList: () => import('./lead/MPSelectedBankOffersList') }, 'forms');
