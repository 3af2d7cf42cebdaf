import { AbstractFilterFormController, ownField } from '@/eav/forms';
import type { MortgageProgramCalculateModel } from '../model';

/** Shows the chosen offers among the steps; it sends nothing. */
export class MPSelectedBankOfferCustomFormModel extends AbstractFilterFormController<undefined> {
  constructor(readonly bankOffers: readonly MortgageProgramCalculateModel[]) {
    super(ownField('bank_offers', 'Предварительные условия'));
    this.Component = 'MPSelectedBankOfferCustomForm';
  }
}
