import { application } from '@/eav/applications';
import type { FormGeneratorConfig } from '@/eav/forms';
import { cardBlocks, cardFields, cardOptions } from '../cardOptions';
import { ModelDetailBlockFieldsStore } from './ModelDetailBlockFieldsStore';

export const SmaPageDetailConfig: FormGeneratorConfig = {
  ...cardOptions({ required: true, editable: true }),
  fields: cardBlocks(
    [...cardFields('type'), ...cardFields('count_elements', { formOptions: { editable: false } })],
    'agent bid',
    'show_price_history active_link',
    'address realty_category_id area rooms',
    'price price_m2',
    'count_sellers',
    'note',
  ),
};

application('sma', { card: { store: (props) => new ModelDetailBlockFieldsStore(props) } });
