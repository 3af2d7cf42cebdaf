/*
 * Configures the filter of new buildings, which consists of five chips and no rows.
 */
import type { FormGeneratorConfig } from '@/eav/forms';
import { chipRow, filterOptions } from '../filterOptions';

export const NewBuildingFilterConfig: FormGeneratorConfig = {
  ...filterOptions,
  fields: [],
  chipFields: chipRow('percent_completed', 'min_price', 'year_building', 'jk', 'real_dev'),
};
