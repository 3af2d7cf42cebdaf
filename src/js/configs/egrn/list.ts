/*
 * Importing this module registers the list cell model of the extracts, and its config puts one row
 * of chips above their list.
 */
import { application } from '@/eav/applications';
import type { FormGeneratorConfig } from '@/eav/forms';
import { chipRow, filterOptions } from '../filterOptions';
import { EgrnListModel } from './EgrnListModel';

application('egrn', { listCellModel: ({ model, initData }) => new EgrnListModel(model, initData) });

export const EgrnFilterConfig: FormGeneratorConfig = {
  ...filterOptions,
  fields: [],
  chipFields: chipRow('user', 'address', 'status_id'),
};
