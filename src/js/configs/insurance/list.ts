/*
 * Filters the list of insurances by one row of chips, without further fields.
 */
import type { FormGeneratorConfig } from '@/eav/forms';
import { chipRow, filterOptions } from '../filterOptions';

export const InsuranceFilterConfig: FormGeneratorConfig = {
  ...filterOptions,
  fields: [],
  chipFields: chipRow('status_id', 'date_next_contact', 'number_contract', 'type_insurance'),
};
