import { application } from '@/eav/applications';
import type { FormGeneratorConfig } from '@/eav/forms';
import { chipRow, filterOptions, filterRows } from '../filterOptions';
import { ContactListModel } from './ContactListModel';

application('contact', { listCellModel: ({ model, initData }) => new ContactListModel(model, initData) });

export const ContactFilterConfig: FormGeneratorConfig = {
  ...filterOptions,
  fields: filterRows(['phone', 'main_phone']),
  chipFields: chipRow('type_deal', 'type_client', 'main_phone', 'answerable'),
};
