import type { FormGeneratorConfig } from '@/eav/forms';
import { cardBlocks, cardOptions } from '../cardOptions';

export const CommunicationsModelConfig: FormGeneratorConfig = {
  ...cardOptions({ required: true, editable: true }),
  fields: cardBlocks(
    'type',
    'phone fio email',
    'is_agent coldCall',
    'operator result',
    'ad_channel date_next_contact',
    'goal agent',
    'note',
    'connected category_realty need',
    'like_newbuilder like_mortgage',
    'jk',
    'event_at work_at completed_at work_duration',
    'result_card result_client result_user company',
    'result_action source call_duration',
  ),
};
