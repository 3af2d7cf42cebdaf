import type { FormGeneratorConfig } from '@/eav/forms';
import { creationOptions } from '../creationOptions';

/** What the sheet asks that sends a bid into rejection. */
export const BidRejectModalizeConfig: FormGeneratorConfig = {
  ...creationOptions,
  searchType: 'search',
  fields: [
    [{ external_id: 'reason_reject', formOptions: { required: true } }, { external_id: 'comment_reject' }],
  ],
};
