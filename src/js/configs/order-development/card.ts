import type { FormGeneratorConfig } from '@/eav/forms';
import { cardBlocks, cardFields, cardOptions } from '../cardOptions';

export const OrderDevelopmentModelDetailConfig: FormGeneratorConfig = {
  ...cardOptions({ required: true, editable: true }),
  textOptions: { checkRange: false, range: false },
  dateOptions: { range: false },
  fields: cardBlocks(
    'name',
    'director responsible',
    'priority',
    'finish_pln_at',
    cardFields('note', { component: 'HtmlTextComponent' }),
    'agreement_at accepted_at start_testing_at completed_testing_at upload_dev_date_at delivery_at finished_at reason_cancel_at',
    'type direction',
    'type_project branch_type name_branch',
    'team',
    'reason_for_cancel',
  ),
};
