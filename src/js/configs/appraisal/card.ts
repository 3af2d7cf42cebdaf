import type { FormGeneratorConfig } from '@/eav/forms';
import { cardBlocks, cardOptions } from '../cardOptions';

export const AppraisalModelConfig: FormGeneratorConfig = {
  ...cardOptions({ required: true, editable: true }),
  fields: cardBlocks(
    'client customer',
    'paymaster valuation_broker',
    'address_object category_realty',
    'for_bank',
    'desired_due_date desired_price price_dkp initial_fee',
    'required_print_version where_deliver',
    'note',
    'appraiser date_send_appraiser',
    'date_complete_report date_receive_customer',
    'price_appraisal status_pay_appraisal',
    'price_ser_appraiser status_pay_appraiser',
    'pay_agent status_pay_agent',
    'income_company',
    'reason_reject',
    'lead_on_customer',
  ),
};
