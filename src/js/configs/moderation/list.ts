/*
 * Configures the filter of the moderation list, its own rows and chips being written after the
 * shared filterOptions so that they win.
 */
import type { FormGeneratorConfig } from '@/eav/forms';
import { chipRow, filterOptions, filterRows, relationChips } from '../filterOptions';

export const ModerationFilterConfig: FormGeneratorConfig = {
  ...filterOptions,
  fields: filterRows(
    ['marker_id', 'id', 'status_id'],
    [relationChips('agent'), relationChips('lead')],
    ['created_at', 'date_done_plan', 'updated_at'],
  ),
  chipFields: chipRow('status_id', 'agent', 'lead', 'date_done_plan'),
};
