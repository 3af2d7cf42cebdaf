import type { FormGeneratorConfig } from '@/eav/forms';
import { SpecialItems } from '@/eav/relations';
import { cardBlocks, cardFields } from '../cardOptions';
import { creationOptions } from '../creationOptions';

/** A contact on one page. */
export const ContactCreationConfig: FormGeneratorConfig = {
  ...creationOptions,
  fields: cardBlocks(
    'last_name first_name third_name type_client',
    'main_phone main_email birthday sex',
    'phone email note',
    cardFields('answerable', {
      special_items: [{ key: 'special', needSeparator: true, data: [SpecialItems.myself] }],
    }),
  ),
};
