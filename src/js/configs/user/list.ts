import { application } from '@/eav/applications';
import type { FormGeneratorConfig } from '@/eav/forms';
import { chipRow, filterOptions } from '../filterOptions';
import { UserListCellModel } from './UserListCellModel';

application('user', { listCellModel: ({ model, initData }) => new UserListCellModel(model, initData) });

export const UserFilterConfig: FormGeneratorConfig = {
  ...filterOptions,
  fields: [],
  chipFields: chipRow('phone', 'lastName', 'company', 'office', 'department'),
};
