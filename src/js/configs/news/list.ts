/*
 * Configures the news filter, leaving both rows and chips empty.
 */
import type { FormGeneratorConfig } from '@/eav/forms';
import { filterOptions } from '../filterOptions';

export const NewsFilterConfig: FormGeneratorConfig = {
  ...filterOptions,
  fields: [],
  chipFields: [],
};
