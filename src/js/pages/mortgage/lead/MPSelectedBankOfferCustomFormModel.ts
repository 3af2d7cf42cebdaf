import { AbstractFilterFormController, ownField } from '@/eav/forms';
import type { MortgageProgramCalculateModel } from '../model';

/** Shows the chosen offers in a step. Nothing of it is sent. */
export class MPSelectedBankOfferCustomFormModel extends AbstractFilterFormController<undefined> {
  constructor(readonly bankOffers: readonly MortgageProgramCalculateModel[]) {
    super(ownField('bank_offers', 'Предварительные условия'));
    this.Component = 'MPSelectedBankOfferCustomForm';
  }
}
