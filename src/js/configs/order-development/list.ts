import { ANY_OTHER, application } from '@/eav/applications';
import type { FormGeneratorConfig } from '@/eav/forms';
import { chipRow, filterOptions } from '../filterOptions';
import { OrderDevelopmentListModel } from './OrderDevelopmentListModel';

// Applications without a cell of their own are listed in the same way.
application(ANY_OTHER, {
  listCellModel: ({ model, initData }) => new OrderDevelopmentListModel(model, initData),
});

export const OrderDevelopmentModelConfig: FormGeneratorConfig = {
  ...filterOptions,
  fields: [],
  chipFields: chipRow('status_id', 'responsible', 'priority', 'type_project'),
};
