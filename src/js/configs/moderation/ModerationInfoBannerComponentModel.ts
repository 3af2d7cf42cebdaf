/*
 * Chooses the banner that tells the outcome of a moderation. A card passes its model to
 * fromModerationModel, which hands over to one of two factories or returns undefined when there is
 * nothing to tell. Each factory pairs the texts and colours with the name that analytics will
 * receive. The constructor adds what both banners share: the key, the view and the tab with the
 * comments.
 */
import { AbstractInfoModel, ResultInfoBannerComponentModel } from '@/eav/cards/banners';
import { ColorTheme } from '@/theme';
import { EModerationStatuses, type ModerationModel } from './ModerationModel';

/** The names of the banners for analytics. */
export enum EModerationInfoBannerComponentModelGaPrefix {
  TEMP_PASSED = 'temp',
  CANCELED = 'canceled',
}

interface Props {
  abstractInfoModel: AbstractInfoModel;
  google_analytic_postfix: EModerationInfoBannerComponentModelGaPrefix;
}

/** The moderator's decision, and a link to the comment. */
export class ModerationInfoBannerComponentModel extends ResultInfoBannerComponentModel {
  /**
   * Read by the view when the banner is pressed, to tell the two outcomes apart in the events.
   */
  readonly google_analytic_postfix: Props['google_analytic_postfix'];

  constructor({ abstractInfoModel, google_analytic_postfix }: Props) {
    // The component is given by name, which must match the one that card.ts registers, or the view
    // can't be found. Both banners have the same key, so a card is meant to hold one of them.
    super({
      key: 'ModerationInfoBannerComponentModel',
      component: 'ModerationInfoBannerComponent',
      eavPageModelDetailWrapperTab: 'COMMENTS',
      abstractInfoModel,
    });
    this.google_analytic_postfix = google_analytic_postfix;
  }

  static fromModerationModel({
    model,
  }: {
    model: Pick<ModerationModel, 'status' | 'isTempPassedOrCancelled'>;
  }) {
    // The flag was fixed when the model was built, while the id below is read now; a banner needs
    // both to agree.
    if (!model.isTempPassedOrCancelled) return undefined;
    switch (model.status.id) {
      case EModerationStatuses.MODERATION_TEMP_PASSED:
        return ModerationInfoBannerComponentModel.fromTempPassedModerationStatus();
      case EModerationStatuses.MODERATION_CANCELED:
        return ModerationInfoBannerComponentModel.fromCanceledModerationStatus();
      default:
        return undefined;
    }
  }

  static fromTempPassedModerationStatus() {
    return new ModerationInfoBannerComponentModel({
      google_analytic_postfix: EModerationInfoBannerComponentModelGaPrefix.TEMP_PASSED,
      abstractInfoModel: new AbstractInfoModel({
        label: 'Временно пройдена',
        description: 'Условия временной модерации можно посмотреть в разделе «Комментарии»',
        backgroundColor: ColorTheme.BASE_BLUE,
        iconName: 'ShieldDone',
        actionLabel: 'Перейти',
      }),
    });
  }

  static fromCanceledModerationStatus() {
    return new ModerationInfoBannerComponentModel({
      google_analytic_postfix: EModerationInfoBannerComponentModelGaPrefix.CANCELED,
      abstractInfoModel: new AbstractInfoModel({
        label: 'Не пройдена',
        description: 'Замечания можно посмотреть в "Комментариях"',
        backgroundColor: ColorTheme.Red_600P,
        iconName: 'Warning',
        actionLabel: 'Перейти',
      }),
    });
  }
}
