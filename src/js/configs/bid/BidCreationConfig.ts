import type { FormGeneratorConfig } from '@/eav/forms';
import { shownAs } from '../blockEntries';
import { cardBlocks, cardFields } from '../cardOptions';
import { creationOptions } from '../creationOptions';

const inline = { component: 'InlineRelationComponent' } as const;

/** A bid on one page. */
export const BidCreationConfig: FormGeneratorConfig = {
  ...creationOptions,
  searchType: 'search',
  fields: cardBlocks(
    cardFields('interregion_city', inline),
    cardFields('agent client', { component: 'WithActionRelationFieldComponent' }),
    [
      ...cardFields('need category_realty', { component: 'StaticRelationComponent' }),
      shownAs('type_client', 'ModalizeFieldCategoryComponent'),
      { external_id: 'ad_channel' },
    ],
    [shownAs('note', 'StandardTextComponent')],
    cardFields('object-realty', inline),
    [{ external_id: 'date_next_contact' }, shownAs('date_deal_plan', 'StandardDateComponent')],
    cardFields('external_kicker kicker', inline),
  ),
};
