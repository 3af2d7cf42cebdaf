import { application } from '@/eav/applications';
import type { FormGeneratorConfig } from '@/eav/forms';
import {
  categoryChips,
  categoryRelationChips,
  chipRow,
  chips,
  filterOptions,
  filterRows,
  relationChips,
} from '../filterOptions';
import { BidEavHeaderModel } from './BidEavHeaderModel';
import { BidListCellModel } from './BidListCellModel';
import { BidListModel } from './BidListModel';
import { BID_ALIAS } from './constants';

application(BID_ALIAS, {
  listCellModel: ({ model, initData }) => new BidListCellModel(model, initData),
  listModel: ({ model }) => new BidEavHeaderModel(model),
  widgetModel: ({ model, mode = 'agent' }) => new BidListModel(model, mode),
});

export const BidFilterConfig: FormGeneratorConfig = {
  ...filterOptions,
  fields: filterRows(
    ['marker_id', 'id'],
    ['created_at', 'date_next_contact'],
    ['status_id'],
    [relationChips('agent'), relationChips('client')],
    [chips('need'), chips('category_realty'), categoryChips('type_client')],
    [relationChips('ad_channel')],
    ['date_deal_plan'],
    ['date_last_communication', 'sum_communication'],
    ['date_last_call_by_obj', 'sum_communication'],
    ['date_last_selection', 'sum_creation_selection'],
    ['date_reject'],
    [categoryChips('source_lead')],
    [relationChips('kicker')],
    ['is_advertise', 'date_first_activate'],
    ['shaft_plan'],
    [relationChips('new_builder')],
    ['date_transfer', relationChips('external_kicker')],
    ['title', 'updated_at', relationChips('author_id'), relationChips('created_via')],
    ['date_sign_act', 'deal_created', 'date_created_deal', 'date_reject_deal'],
    ['contact_res_sum', 'is_object', 'object_isset_selection', 'quantity_views'],
    ['days_in_work'],
    ['lead_by_mortgage'],
    [relationChips('type_contract')],
    ['is_realise_1C'],
    ['is_claim'],
    [
      'date_last_contact',
      'date_created_object',
      'date_last_hit_selection',
      'date_last_view',
      'date_lead_mortgage',
      'date_con_contract',
      'date_realised_1c',
      'date_claim',
    ],
    [relationChips('interregion_city')],
    [categoryRelationChips('reason_reject')],
  ),
  chipFields: chipRow('need', 'date_next_contact', 'status_id', 'category_realty', 'agent'),
};
