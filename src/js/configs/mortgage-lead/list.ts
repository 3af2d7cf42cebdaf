/*
 * Configures the filter of the mortgage leads, which has three chips and no rows of fields.
 */
import type { FormGeneratorConfig } from '@/eav/forms';
import { chipRow, filterOptions } from '../filterOptions';

export const MortageLeadFilterConfig: FormGeneratorConfig = {
  ...filterOptions,
  fields: [],
  chipFields: chipRow('status_id', 'date_next_contact', 'type_service'),
};
