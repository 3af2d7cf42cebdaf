import type { FormGeneratorConfig } from '@/eav/forms';
import { cardBlocks } from '../cardOptions';
import { creationOptions } from '../creationOptions';

export const AppraisalCreationConfig: FormGeneratorConfig = {
  ...creationOptions,
  fields: cardBlocks(
    'client customer',
    'paymaster valuation_broker',
    'address_object category_realty',
    'for_bank',
    'desired_due_date desired_price price_dkp initial_fee',
    'required_print_version where_deliver',
    'note',
  ),
};
