import { action, makeObservable, observable } from 'mobx';
import { navigationTree } from '@/platform/navigation';
import { asFetchError, tellFailure } from '@/services/network';
import { toActionSheetModalize } from '@/services/sheets';
import { localNotifyService } from '@/services/toasts';
import { Latest } from '@/utils/Latest';
import { type ESortType, type MortgageProgramCalculateModel, readOffers } from '../model';
import {
  type OffersListInputs,
  toMortgageProgramBankOfferDiscount,
  toMPSelectedBankOffersList,
} from '../openers';
import { InformerPVDiscountsModal } from './rateSheets';

/** The offers on the screen, and their order. */
export class MortgageProgramBankOffersListController {
  bankOffers: readonly MortgageProgramCalculateModel[];
  private shownSort: ESortType;
  private readonly latest = new Latest();
  /** Settles when the sheet for adjusting an offer has closed. */
  private adjusted: Promise<unknown> = Promise.resolve();

  constructor(private readonly inputs: OffersListInputs) {
    this.bankOffers = inputs.bankOffers;
    this.shownSort = inputs.preCalculateNL.nl.sortType;
    makeObservable(this, { bankOffers: observable.ref, setBankOffer: action });
  }

  get preCalculateNL() {
    return this.inputs.preCalculateNL;
  }

  get loading() {
    return this.preCalculateNL.nl.loading;
  }

  setBankOffer(bankOffers: readonly MortgageProgramCalculateModel[]) {
    this.bankOffers = bankOffers;
  }

  /** Loads new offers. The selection and the adjustments are lost. */
  readonly refresh = async () => {
    const { preCalculateNL, employmentTypeMap, proof_of_income_Map } = this.inputs;
    const { sortType, savedLastEntity: precalculatePayload = {} } = preCalculateNL.nl;
    const isCurrent = this.latest.begin();
    try {
      const reply = await preCalculateNL.refresh();
      await this.adjusted;
      if (!reply || !isCurrent()) return;
      this.shownSort = sortType;
      this.setBankOffer(readOffers(reply, { employmentTypeMap, proof_of_income_Map, precalculatePayload }));
    } catch (failure) {
      if (!isCurrent() || asFetchError(failure).aborted) return;
      preCalculateNL.onKeySelected(this.shownSort);
      tellFailure(failure, 'Не удалось обновить предложения');
    }
  };

  /** Opens the sheet for adjusting an offer. New offers that arrive meanwhile do not replace its result. */
  readonly adjust = (offer: MortgageProgramCalculateModel) => {
    const bankOffer = offer.clone();
    bankOffer.initReaction();
    const ItemData = offer.programme.pv_discounts.filter(({ rate }) => rate !== 0);
    bankOffer.fields.initial_payment_field.setAppearance({
      InformationModal: { ItemComponent: InformerPVDiscountsModal, ItemData },
    });
    const onNewBankOffer = (adjusted: MortgageProgramCalculateModel) => {
      this.latest.cancel();
      this.preCalculateNL.onKeySelected(this.shownSort);
      offer.updateModelByAnotherModel(adjusted);
    };
    this.adjusted = toMortgageProgramBankOfferDiscount({ passProps: { bankOffer, onNewBankOffer } }).then(
      (id) => navigationTree.closed(id),
      () => {},
    );
  };

  readonly sortBy = (key: ESortType) => {
    this.preCalculateNL.onKeySelected(key);
    return this.refresh();
  };

  readonly toSelectSort = () =>
    void toActionSheetModalize({ ...this.preCalculateNL.propsToSelection, onKeySelected: this.sortBy });

  readonly toSelectedOffers = () => {
    const { preCalculateMetaInfo, bidModel } = this.inputs;
    const bankOffers = this.bankOffers.filter(({ isSelected }) => isSelected);
    if (bankOffers.length === 0) void localNotifyService.showWarning('Выберите хотя бы 1 предложение');
    else void toMPSelectedBankOffersList({ passProps: { bankOffers, preCalculateMetaInfo, bidModel } });
  };
}
