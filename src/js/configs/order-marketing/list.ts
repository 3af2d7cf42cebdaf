import { application } from '@/eav/applications';
import type { FormGeneratorConfig } from '@/eav/forms';
import { chipRow, filterOptions } from '../filterOptions';
import { OrderMarketingListModel } from './OrderMarketingListModel';

application('order-marketing', {
  listCellModel: ({ model, initData }) => new OrderMarketingListModel(model, initData),
});

export const OrderMarketingModelConfig: FormGeneratorConfig = {
  ...filterOptions,
  fields: [],
  chipFields: chipRow('status_id', 'type_service', 'plane_market_at'),
};
