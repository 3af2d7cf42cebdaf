import { application } from '@/eav/applications';
import type { FormGeneratorConfig } from '@/eav/forms';
import { chipRow, filterOptions } from '../filterOptions';
import { orderLawyerAlias } from './constants';
import { OrderLawyerListModel } from './OrderLawyerListModel';

application(orderLawyerAlias, {
  listCellModel: ({ model, initData }) => new OrderLawyerListModel(model, initData),
});

export const OrderLawyerConfig: FormGeneratorConfig = {
  ...filterOptions,
  fields: [],
  chipFields: chipRow('status_id'),
};
