import type { FormGeneratorConfig } from '@/eav/forms';
import { chipRow, filterOptions, filterRows } from '../filterOptions';

export const SmaPageListConfig: FormGeneratorConfig = {
  ...filterOptions,
  fields: filterRows(
    ['marker_id'],
    ['id', 'created_at'],
    ['author_id', 'status_id'],
    ['rooms', 'type'],
    ['count_elements', 'bid'],
    ['realty_category_id', 'area'],
    ['price', 'price_m2'],
    ['count_sellers', 'url_token'],
    ['show_price_history', 'active_link'],
    ['source', 'agent'],
    ['title', 'updated_at'],
    ['created_via'],
  ),
  chipFields: chipRow('type', 'author_id', 'bid'),
  excludeFields: new Set(['address']),
};
