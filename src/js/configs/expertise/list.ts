/*
 * Filters the list of expertises by one row of chips.
 */
import type { FormGeneratorConfig } from '@/eav/forms';
import { chipRow, filterOptions } from '../filterOptions';

export const ExpertiseFilterConfig: FormGeneratorConfig = {
  ...filterOptions,
  fields: [],
  chipFields: chipRow('title', 'lawyer', 'object', 'lead'),
};
