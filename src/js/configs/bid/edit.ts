import { application } from '@/eav/applications';
import { EditRowsStore } from '@/eav/editing';
import type { AbstractFieldRelationFormController, BlocksOfFieldsProps } from '@/eav/forms';
import { floating, shownAs, stacked } from '../blockEntries';
import { editConfig, editRow, generalRow, participantsRow } from '../editOptions';
import { BID_ALIAS, EBidTypeDealValues } from './constants';

const records = 'RelationFieldComponent';

const aboutClient = stacked('main_info_type_client', { type_client: floating.category, note: floating.text });
const dates = stacked('dates_field_composition', {
  date_first_meeting: floating.date,
  date_last_view: floating.date,
});
const services = stacked('additional_composition', {
  like_newbuilder: floating.boolean,
  like_mortgage: floating.boolean,
  additional_services: floating.category,
});
const kickerPercent = stacked('cv_kicker_percent_composition', 'cv_kicker_percent');

export const BidEditConfig = editConfig([
  // Not shown in any row: only the store reads it.
  { external_id: 'need' },
  shownAs('client', records, 'Продавец'),
  shownAs('object-realty', records),
  aboutClient,
  generalRow('client object-realty'),

  dates,
  editRow('dates_composition', { title: 'Точки контакта', iconName: 'Chat' }),

  services,
  editRow('main_additional_composition', { title: 'Дополнительные услуги', iconName: 'OrderDevelopment' }),

  shownAs('agent', records),
  shownAs('kicker', records, 'Внутренный рекомендатель'),
  shownAs('external_kicker', records),
  shownAs('cv_kicker_percent', floating.number, 'КВ рекомендателя, %'),
  kickerPercent,
  participantsRow('agent kicker external_kicker'),
]);

export class BidEditStore extends EditRowsStore {
  constructor(props: BlocksOfFieldsProps) {
    super(props, {
      general_info_composition: [aboutClient],
      dates_composition: [dates],
      main_additional_composition: [services],
      main_participants_composition: [kickerPercent],
    });
    const need = this.mapFields.get('need') as AbstractFieldRelationFormController | undefined;
    const needId = need?.store.selectedItems[0]?.id;
    // If the client sells or lets, the object belongs to the bid, and is edited on its own card.
    if (needId === EBidTypeDealValues.Sale || needId === EBidTypeDealValues.Rent) {
      const general = this.row('general_info_composition');
      general?.setForms(general.forms.filter(({ key }) => key !== 'object-realty'));
    }
  }
}

application(BID_ALIAS, { edit: { config: BidEditConfig, store: (props) => new BidEditStore(props) } });
