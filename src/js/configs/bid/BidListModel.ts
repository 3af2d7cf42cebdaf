import { action, makeObservable, observable } from 'mobx';
import { EavModel, type EavRecord, fieldText, type RelationValue, type ValueItems } from '@/eav/model';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { dayjs, MomentFormats } from '@/utils/dates';
import { EBidFields } from './constants';

export enum BidListModelMode {
  agent = 'agent',
  client = 'client',
}

type DateValue = { value?: { date?: string | null } | null };

/** A bid as a widget's row shows it. */
export class BidListModel extends EavModel {
  readonly userTimezone = mainUserInfoStore.timezone;
  readonly mode: BidListModelMode | undefined;
  status_id: ValueItems['status'] | undefined;
  clientFio: string | undefined;
  agentFio: string | undefined;
  clientPhone: string | undefined;
  need = '';
  category_realty = '';
  category = '';
  date_next_contact = { text: '', value: dayjs() };

  constructor(record: EavRecord, mode: string) {
    super(record);
    this.mode = Object.values(BidListModelMode).find((known) => known === mode);
    makeObservable(this, { date_next_contact: observable.ref, setNextContactDate: action.bound });
    this.assignValues();
  }

  assignValues() {
    const person = (external_id: string): (RelationValue['value'] & { phone?: string }) | undefined =>
      this.getField(external_id)?.getMainValue<'relation'>()?.value;
    const text = (external_id: string) => fieldText(this, external_id, { timezone: this.userTimezone });
    this.status_id = this.getField('status_id')?.getMainValue<'status'>();
    this.clientFio = person(EBidFields.client)?.title;
    this.clientPhone = person(EBidFields.client)?.phone;
    this.agentFio = person(EBidFields.agent)?.title;
    this.need = text('need');
    this.category_realty = text('category_realty');
    const words = `${this.need} ${this.category_realty}`;
    this.category = words.charAt(0).toUpperCase() + words.slice(1).toLowerCase();
    this.setNextContactDate(this);
  }

  setNextContactDate(model: Pick<EavModel, 'getField'>) {
    const dates = (model.getField(EBidFields.date_next_contact)?.values ?? []) as DateValue[];
    this.date_next_contact = {
      text: dates.map(this.pipeEavDateValue).join(', '),
      value: dayjs(dates[0]?.value?.date ?? undefined),
    };
  }

  /** The date's text is read as a time of the phone's zone, whatever zone came with it. */
  pipeEavDateValue({ value }: DateValue): string {
    if (!value?.date) return 'Нет даты';
    const date = dayjs(value.date);
    const today = dayjs();
    if (date.isSame(today, 'day')) return 'Сегодня';
    return date.isSame(today.add(1, 'day'), 'day') ? 'Завтра' : date.format(MomentFormats.DATETIME);
  }
}
