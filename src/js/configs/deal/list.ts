import type { FormGeneratorConfig } from '@/eav/forms';
import { chipRow, filterOptions } from '../filterOptions';

export const DealsFilterConfig: FormGeneratorConfig = {
  ...filterOptions,
  fields: [],
  chipFields: chipRow('status_id', 'type', 'feePlan', 'feePlanForAgent', 'dateDeal'),
};
