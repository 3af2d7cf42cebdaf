import type { FormGeneratorConfig } from '@/eav/forms';
import { cardBlocks } from '../cardOptions';
import { creationOptions } from '../creationOptions';

export const CommunicationsCreationConfig: FormGeneratorConfig = {
  ...creationOptions,
  fields: cardBlocks(
    'type',
    'phone fio email',
    'is_agent coldCall',
    'ad_channel date_next_contact',
    'operator result',
    'goal agent',
    'note',
    'connected category_realty need',
    'like_newbuilder like_mortgage',
    'jk',
    'company',
  ),
};
