import { BID_ALIAS, type BidSuccessfulCloseInputs } from '@/configs/bid';
import { AbstractFullScreenModel } from '@/eav/creation/frame';
import { BlocksOfFieldsStore, convertFieldToFormController, FormSave } from '@/eav/forms';
import { EavModelEditNetworkLayer } from '@/eav/requests';
import { FlatlistBlockForFieldsComponent, makeStep } from '@/eav/steps';
import { askBeforeLeaving } from '@/services/dialogs';
import { NavigationService } from '@/services/navigation';

export type ClosingProps = BidSuccessfulCloseInputs & { componentId: string };

const FIELDS = [
  { external_id: 'date_deal_plan', component: 'FormDateComponent' },
  { external_id: 'date_sign_act', component: 'FormDateComponent' },
  { external_id: 'shaft_plan', component: 'FormMoneyComponent' },
] as const;

/** Closes a bid that has ended in a deal, with the deal's dates and revenue. */
export class BidSuccessfulCloseModalizeModel extends AbstractFullScreenModel {
  private readonly networkLayer: EavModelEditNetworkLayer;
  private readonly formSave = new FormSave();

  constructor(private readonly props: ClosingProps) {
    super();
    const { initData, cardInitData } = props.cardModel;
    this.networkLayer = new EavModelEditNetworkLayer({
      alias: BID_ALIAS,
      cardId: String(cardInitData?.id ?? 0),
    });
    const fields = FIELDS.map((fieldOptions) => {
      const field = initData?.fieldsMap.get(fieldOptions.external_id);
      // All three are sent, so a field that opened empty would delete what the bid holds.
      const currentValues = cardInitData?.getField(fieldOptions.external_id)?.values;
      const controller =
        field && convertFieldToFormController({ alias: BID_ALIAS, field, fieldOptions, currentValues });
      controller?.setEditable(true);
      return controller;
    });
    this.setStore(
      new BlocksOfFieldsStore({ blocks: [makeStep('block', fields, FlatlistBlockForFieldsComponent)] }),
    );
  }

  override get title() {
    return 'Закрытие с успехом';
  }

  override get rightButtonText() {
    return 'Готово';
  }

  override closeWithAlert() {
    void askBeforeLeaving(() => this.close(), this.props.componentId);
  }

  override onNextButtonPressed() {
    void this.updateCard();
  }

  async updateCard() {
    const { store } = this;
    if (!store || this.creating) return;
    this.setCreating(true);
    // An empty amount is normally left out of a request. Here it must replace the bid's old amount.
    const empty = Object.fromEntries([...store.mapFields.keys()].map((external_id) => [external_id, null]));
    const result = await this.formSave
      .create(store, {
        send: (entity) =>
          this.networkLayer.updateCard({ returnModel: true, entity: { ...empty, ...entity } }),
      })
      .finally(() => this.setCreating(false));
    if (result.outcome !== 'saved') return;
    this.close();
    const { data } = result.reply;
    if (data) this.props.cardModel.onNewCard({ model: data });
  }

  private close() {
    void NavigationService.dismissModal(this.props.componentId);
  }
}
