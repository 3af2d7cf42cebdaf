/*
 * Filters the list of external objects by one row of chips, without further fields.
 */
import type { FormGeneratorConfig } from '@/eav/forms';
import { chipRow, filterOptions } from '../filterOptions';

export const ExternalObjectFilterConfig: FormGeneratorConfig = {
  ...filterOptions,
  fields: [],
  chipFields: chipRow('type_deal', 'category_realty', 'agent_category', 'price', 'status_id'),
};
