import { application } from '@/eav/applications';
import { type EditRows, EditRowsStore } from '@/eav/editing';
import { floating, stacked } from '../blockEntries';
import { editConfig, generalRow, participantsRow } from '../editOptions';

const general = [
  stacked('marketing_relation_composition', { marketing_relation: 'RelationFieldComponent' }),
  stacked('name_composition', { name: floating.text }),
  stacked('type_service_composition', { type_service: floating.category }),
  stacked('type_layout_composition', { type_layout: floating.category }),
  stacked('date_composition', { desired_market_at: floating.date }),
  stacked('note_composition', { om_note: floating.text }),
];

export const OrderMarketingEditConfig = editConfig([
  ...general,
  generalRow(),
  participantsRow('user responsible'),
]);

const rows: EditRows = {
  general_info_composition: general,
  main_participants_composition: [],
};

application('order-marketing', {
  edit: { config: OrderMarketingEditConfig, store: (props) => new EditRowsStore(props, rows) },
});
