/*
 * Sets up the card of a moderation: its blocks of fields, its store and the banner with the
 * outcome. Importing the module is enough, because registerFieldViews and application are called
 * as it loads. The store then puts the banner into the blocks it has built from the config.
 */
import { application } from '@/eav/applications';
import { insertStatusBanner } from '@/eav/cards/banners';
import type { CardDetailStoreProps } from '@/eav/cards/source';
import { BlocksOfFieldsStore, type FormGeneratorConfig, registerFieldViews } from '@/eav/forms';
import { asNote, asRecords, asUsers, cardBlocks, cardFields, cardGroup, cardOptions } from '../cardOptions';
import { ModerationInfoBannerComponent } from './ModerationInfoBannerComponent';
import { ModerationInfoBannerComponentModel } from './ModerationInfoBannerComponentModel';
import { type ModerationModel, moderationAlias } from './ModerationModel';

// The key must stay equal to the component name in ModerationInfoBannerComponentModel; the
// declaration below makes the same name known to the types.
registerFieldViews({ ModerationInfoBannerComponent });

declare module '@/eav/forms/fieldViews' {
  interface FieldViews {
    ModerationInfoBannerComponent: true;
  }
}

export const ModerationModelConfig: FormGeneratorConfig = {
  ...cardOptions({ required: true, editable: true }),
  fields: cardBlocks(
    [
      cardGroup('Основное', 'date_done_fackt date_done_plan date_activation_to', {
        title: 'Основное',
        component: 'CollapsedCompositionComponent',
        member: 'InformationString',
      }),
      ...cardFields('lead', { ...asRecords, formOptions: { editable: false } }),
    ],
    cardFields('moderator_comment', {
      ...asNote,
      appearance: { placeholder: 'Модератор еще не оставил комментарий' },
    }),
    [cardGroup('participants', 'agent user', { ...asUsers, member: 'RelationFieldComponent' })],
  ),
};

export class ModerationCardDetailStore extends BlocksOfFieldsStore {
  constructor(props: CardDetailStoreProps) {
    super(props);
    // The cast rests on models.ts, which builds a ModerationModel for this alias. Any other class
    // would lack the flag, and no banner would be made.
    const model = props.model as ModerationModel;
    // Comes after super, which sets up the store that the banner goes into. For a new or passed
    // moderation the second argument is undefined.
    insertStatusBanner(this, ModerationInfoBannerComponentModel.fromModerationModel({ model }));
  }
}

application(moderationAlias, {
  card: { config: ModerationModelConfig, store: (props) => new ModerationCardDetailStore(props) },
});
