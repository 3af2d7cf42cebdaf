import { application } from '@/eav/applications';
import { type EditRows, EditRowsStore } from '@/eav/editing';
import { floating, shownAs, stacked } from '../blockEntries';
import { editConfig, generalRow, participantsRow } from '../editOptions';

const general = [
  stacked('model_composition', 'model'),
  stacked('serviceType_composition', { serviceType: floating.category }),
  stacked('dates_field_composition', { contract_date: floating.date, executionDate: floating.date }),
  stacked('note_composition', { note: floating.text }),
];

export const OrderLawyerEditConfig = editConfig([
  shownAs('model', 'RelationFieldComponent', 'Сделка'),
  ...general,
  generalRow(),

  shownAs('customer', 'RelationFieldComponent', 'Заказчик'),
  shownAs('lawyer', 'RelationFieldComponent', 'Юрист'),
  participantsRow('customer lawyer'),
]);

const rows: EditRows = { general_info_composition: general, main_participants_composition: [] };

application('order-lawyer', {
  edit: { config: OrderLawyerEditConfig, store: (props) => new EditRowsStore(props, rows) },
});
