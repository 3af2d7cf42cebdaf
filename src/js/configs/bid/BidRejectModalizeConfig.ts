import type { FormGeneratorConfig } from '@/eav/forms';
import { creationOptions } from '../creationOptions';

/** The fields of the sheet in which the user gives the reason for a rejection. */
export const BidRejectModalizeConfig: FormGeneratorConfig = {
  ...creationOptions,
  searchType: 'search',
  fields: [
    [{ external_id: 'reason_reject', formOptions: { required: true } }, { external_id: 'comment_reject' }],
  ],
};
