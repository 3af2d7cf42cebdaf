import type { EavPageModelDetailWrapperTabs } from '@/eav/cards/menu';
import { AbstractFilterFormController, type BlocksOfFieldsStore, type FieldViewName } from '@/eav/forms';
import type { EavModel } from '@/eav/model';
import { AbstractInfoModel, type InfoBanner } from './AbstractInfoModel';

export interface StatusBanner {
  key?: string;
  abstractInfoModel: AbstractInfoModel;
  /** The section of the card to which it leads. */
  eavPageModelDetailWrapperTab: `${EavPageModelDetailWrapperTabs}`;
  component?: FieldViewName;
}

/** A banner among a card's fields that shows the record's outcome and links to the section with the details. */
export class ResultInfoBannerComponentModel extends AbstractFilterFormController<undefined> {
  readonly abstractInfoModel: AbstractInfoModel;
  readonly eavPageModelDetailWrapperTab: StatusBanner['eavPageModelDetailWrapperTab'];

  constructor({ key = 'ResultInfoBannerComponentModel', ...banner }: StatusBanner) {
    super(AbstractFilterFormController.getRandomConstructorProps({ key }));
    this.Component = banner.component ?? 'ResultInfoBannerComponent';
    this.abstractInfoModel = banner.abstractInfoModel;
    this.eavPageModelDetailWrapperTab = banner.eavPageModelDetailWrapperTab;
  }
}

type Result = Pick<InfoBanner, 'label' | 'description'>;

const kinds = {
  DOCS: { iconName: 'File', actionLabel: 'Перейти' },
  COMMENTS: { iconName: 'Chat', actionLabel: 'Перейти' },
} as const;

/** Makes the banner of a record by the alias of its status, in the colour of the status. */
export const resultBanners =
  (results: Readonly<Partial<Record<string, Result & { opens: keyof typeof kinds }>>>) =>
  ({ model }: { model?: EavModel }): ResultInfoBannerComponentModel | undefined => {
    const result = results[model?.status.alias ?? ''];
    if (!model || !result) return undefined;
    const { opens, ...texts } = result;
    const backgroundColor = model.status.getBadgeTextColor();
    return new ResultInfoBannerComponentModel({
      eavPageModelDetailWrapperTab: opens,
      abstractInfoModel: new AbstractInfoModel({ ...texts, ...kinds[opens], backgroundColor }),
    });
  };

/** The banner is after the first field of the card. */
export function insertStatusBanner(
  { blocks: [first] }: BlocksOfFieldsStore,
  banner: ResultInfoBannerComponentModel | undefined,
) {
  if (banner) first?.blocks.forms.splice(1, 0, banner);
}
