import { action, makeObservable, observable } from 'mobx';
import { chosenId, EAVFieldsWithValues, type EavRecord } from '@/eav/model';
import { readEach } from '@/services/answers';
import { type Dayjs, dayjs, GlobalTimeService, LaravelDate } from '@/utils/dates';
import { inZone } from '@/utils/zones';
import { BID_ALIAS } from '../bid/constants';
import { EEavTaskState, ETaskFields } from './constants';

/** Ids of the options of the field "state". */
export type StatesByCode = ReadonlyMap<string, number>;

/** The data that any view of a task needs to complete it. */
export interface CompletableTask {
  readonly id: number;
  readonly isCompleted: boolean;
  readonly templateId?: number;
  readonly model_related?: EAVFieldsWithValues;
  readonly isRelatedWithBid: boolean;
}

export type TaskRecord = Pick<EavRecord, 'id' | 'title' | 'created_at' | 'created_by' | 'fields'>;

/** A task in the lists that show nothing but tasks. */
export class EavTask implements CompletableTask {
  readonly id: number;
  readonly title: string;
  readonly created_at: LaravelDate | null;
  readonly created_by: EavRecord['created_by'];
  readonly fields: EAVFieldsWithValues[];
  readonly mapFields: ReadonlyMap<string, EAVFieldsWithValues>;
  /** The planned end. Without one it is the present moment, so the task is sorted as due. */
  readonly finish_date_planned: Dayjs;
  isCompleted = false;
  /** Whether the planned end had passed when the task was loaded. */
  isOverdue = false;

  constructor(record: TaskRecord, statesByCode: StatesByCode, now: Dayjs = dayjs()) {
    this.id = record.id;
    this.title = record.title;
    this.created_at = record.created_at ? new LaravelDate(record.created_at) : null;
    this.created_by = record.created_by;
    this.fields = readEach('A field', record.fields, (field) => new EAVFieldsWithValues(field));
    this.mapFields = new Map(this.fields.map((field) => [field.external_id, field]));

    const planned = this.mapFields.get(ETaskFields.finish_date_planned)?.getMainValue<'date'>()?.value?.date;
    this.finish_date_planned = planned ? inZone(planned, GlobalTimeService.defaultTimezone) : now;
    this.isOverdue = this.finish_date_planned.isBefore(now);

    const state = chosenId(this.mapFields.get(ETaskFields.state));
    this.isCompleted = state !== undefined && state === statesByCode.get(EEavTaskState.completed);
    makeObservable(this, { isCompleted: observable, isOverdue: observable, setCompleted: action });
  }

  static fromEavModel({ model, statesByCode }: { model: TaskRecord; statesByCode: StatesByCode }) {
    return new EavTask(model, statesByCode);
  }

  get templateId(): number | undefined {
    return chosenId(this.mapFields.get(ETaskFields.template_id));
  }

  get model_related(): EAVFieldsWithValues | undefined {
    return this.mapFields.get(ETaskFields.model_related);
  }

  get isRelatedWithBid(): boolean {
    return this.model_related?.getMainValue<'relation'>()?.value?.app?.alias === BID_ALIAS;
  }

  /** The title of the application of the record to which the task belongs. */
  get relatedApplication(): string | undefined {
    const value = this.mapFields.get(ETaskFields.related_application)?.getMainValue<'json'>()?.value;
    return typeof value === 'string' ? value : (value as { title?: string } | undefined)?.title;
  }

  setCompleted(isCompleted: boolean) {
    this.isCompleted = isCompleted;
  }
}
