import type { FormGeneratorConfig } from '@/eav/forms';
import {
  asInformation,
  asNote,
  asRecords,
  asUsers,
  cardBlocks,
  cardFields,
  cardGroup,
  cardOptions,
} from '../../cardOptions';
import { clientFullName } from '../badgeFields';

export const CREATION_BANNER = 'object-realty_creat_banner';

const titled = (external_id: string, text: string) => ({
  external_id,
  appearance: { header: { title: { text } } },
});

/** Also used for the cards of all applications without their own configuration. */
export const BidCardConfig: FormGeneratorConfig = {
  ...cardOptions(),
  textOptions: { checkRange: false, range: false },
  dateOptions: { range: false },
  fields: cardBlocks(
    [
      ...cardFields('client', {
        ...asRecords,
        appearance: {
          header: { title: { text: 'Продавец' } },
          getTitle: clientFullName,
        },
      }),
      {
        ...cardGroup('composition_likes', '', {
          ...asInformation,
          title: 'Интересует',
          appearanceType: 'text',
        }),
        fields: [titled('like_newbuilder', 'Новостройки'), titled('like_mortgage', 'Ипотека')],
      },
      cardGroup('composition_dates', 'date_last_view date_first_meeting', {
        ...asInformation,
        title: 'Точки контакта',
        appearanceType: 'text',
      }),
      cardGroup('composition_asnswerable', 'agent kicker external_kicker', {
        ...asUsers,
        appearanceType: 'text',
      }),
      ...cardFields('object-realty', asRecords),
      {
        fieldType: 'banner',
        alias: 'object-realty',
        key: CREATION_BANNER,
        component: 'DefaultCreationBannerComponent',
      },
    ],
    [
      ...cardFields('date_next_contact', {
        component: 'StandardFieldDateWithTextComponent',
        formOptions: { editable: true, multiple: false, required: false },
      }),
      ...cardFields('note', asNote),
    ],
  ),
};
