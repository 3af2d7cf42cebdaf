import { ANY_OTHER, application } from '@/eav/applications';
import type { FormGeneratorConfig } from '@/eav/forms';
import { chipRow, filterOptions } from '../filterOptions';
import { OrderDevelopmentListModel } from './OrderDevelopmentListModel';

// The same cell is used for all applications without their own.
application(ANY_OTHER, {
  listCellModel: ({ model, initData }) => new OrderDevelopmentListModel(model, initData),
});

export const OrderDevelopmentModelConfig: FormGeneratorConfig = {
  ...filterOptions,
  fields: [],
  chipFields: chipRow('status_id', 'responsible', 'priority', 'type_project'),
};
