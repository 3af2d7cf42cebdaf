import { AbstractActionCardModel, type CardPage } from '@/eav/records';
import { NavigationService } from '@/services/navigation';
import { toDefaultLoaderModalize } from '@/services/sheets';
import { ColorTheme } from '@/theme';
import { BidModel, type BidRecord } from './BidModel';
import { BidRejectNl } from './BidRejectNl';
import { toBidRejectModalize, toBidSuccessfulClose } from './openers';

const LOADER = 'bidRejectLoader';

/** A bid with what its card can do. */
export class BidCardPageModel extends BidModel {
  readonly bidRejectNl: BidRejectNl;

  constructor(record: BidRecord, environment: { readonly baseWebUrl: string }) {
    super(record, environment);
    this.bidRejectNl = new BidRejectNl({ modelId: this.id });
    this.actionCards = [
      new AbstractActionCardModel({
        alias: 'order-lawyer',
        iconName: 'OrderLawyer',
        ...this.relatedBy('model'),
      }),
      new AbstractActionCardModel({
        alias: 'order-marketing',
        title: 'Заказ планировки',
        iconName: 'FloorPlan',
        ...this.relatedBy('marketing_relation'),
      }),
    ];
  }

  override initActions({ cardModel }: { cardModel: CardPage }) {
    const { model_rights, isRejected } = this;
    if (model_rights?.view !== 1 && model_rights?.edit !== 1) return;
    this.actions = {
      sections: [
        {
          key: '1',
          data: [
            {
              key: 'successfulClose',
              title: 'Закрыть с успехом',
              iconName: 'CheckboxDone',
              iconProps: isRejected ? undefined : { Stroke: ColorTheme.Green_600 },
            },
          ],
        },
        {
          key: '0',
          data: [
            isRejected
              ? { key: 'reject', title: 'Вернуть из срыва', iconName: 'Return' }
              : {
                  key: 'reject',
                  title: 'Отправить в срыв',
                  iconName: 'CloseRound',
                  iconProps: { Stroke: ColorTheme.Red_600P },
                },
          ],
        },
      ],
      onKeySelected: (key) => {
        if (key === 'successfulClose') void toBidSuccessfulClose({ cardModel });
        else if (key === 'reject')
          void (isRejected ? this.returnFromReject(cardModel) : this.reject(cardModel));
      },
    };
  }

  /** New records refer to the bid by this field, and lists find them by it. */
  private relatedBy(external_id: string) {
    const bid = { type: this.application.alias, id: this.id };
    return {
      createConfig: { relation_alias: external_id },
      listFilter: {
        value: [{ external_id, structure_type: 'terms' as const, invert: false, values: [bid] }],
        view_state: { [external_id]: { value: [bid], invert: false } },
      },
    };
  }

  private async reject(cardModel: CardPage) {
    if (!cardModel.initData) return;
    await toBidRejectModalize({
      initData: cardModel.initData,
      onReasonEntity: async (entity) => {
        const { data } = await this.bidRejectNl.moveToReject({ entity });
        cardModel.onNewCard({ model: data });
      },
    });
  }

  private async returnFromReject(cardModel: CardPage) {
    // Only a loader that stands can be dismissed, so the request waits for it.
    await toDefaultLoaderModalize({ componentIdToClose: LOADER });
    try {
      const { data } = await this.bidRejectNl.removeFromReject();
      cardModel.onNewCard({ model: data });
    } catch {
      // The network layer has told the user why; the card stays as it was.
    } finally {
      await NavigationService.dismissOverlay(LOADER);
    }
  }
}
