import type { FormGeneratorConfig } from '@/eav/forms';
import { creationOptions } from '../creationOptions';
import { ETaskFields } from './constants';

/** The quick form of a new task. */
export const taskServiceConfig: FormGeneratorConfig = {
  ...creationOptions,
  fields: [
    [
      { external_id: ETaskFields.name },
      { external_id: ETaskFields.finish_date_planned },
      { external_id: ETaskFields.responsible },
    ],
  ],
};
