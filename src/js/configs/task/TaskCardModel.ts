import { action, makeObservable, observable } from 'mobx';
import { StackSectionsItemsStore } from '@/components/selection';
import {
  type EAVFieldsWithValues,
  type EAVInitApplicationData,
  type EavRecord,
  type FieldOption,
  formatEavField,
} from '@/eav/model';
import { EavModelForCardDetail } from '@/eav/records';
import { mainUserInfoStore } from '@/stores/mainUserInfo';
import { EEavTaskState, ETaskFields } from './constants';
import { TaskModelHelper } from './TaskModelHelper';
import { TaskStatusModel } from './TaskStatusModel';

/** The card's form: its controllers by external id. */
interface CardForm {
  mapFields: ReadonlyMap<string, { store?: unknown }>;
}

const codeOf = (isCompleted: boolean) => (isCompleted ? EEavTaskState.completed : EEavTaskState.active);

export class TaskCardModel extends EavModelForCardDetail {
  isCompleted: boolean;
  /** The planned finish. */
  readonly finishedDate: string | undefined;
  readonly model_related: EAVFieldsWithValues | undefined;
  readonly isRelatedWithBid: boolean;
  readonly templateId: number;
  readonly statusMap: ReadonlyMap<string | undefined, TaskStatusModel>;

  constructor(record: EavRecord, initData?: EAVInitApplicationData | null) {
    super(record, initData);
    this.finishedDate = formatEavField({
      inputData: { field: this.getField(ETaskFields.finish_date_planned) },
      timezone: mainUserInfoStore.timezone,
    });
    const { isCompleted, templateId, model_related, isRelatedWithBid } = TaskModelHelper.getMetaInfo(this);
    this.isCompleted = isCompleted;
    this.templateId = templateId;
    this.model_related = model_related;
    this.isRelatedWithBid = isRelatedWithBid;
    const options = initData?.getField(ETaskFields.state)?.config?.settings?.options ?? [];
    this.statusMap = new Map(options.map((option) => [option.code, new TaskStatusModel(option)]));
    makeObservable(this, { isCompleted: observable, toggleCompleted: action });
    const status = this.getStatus(isCompleted);
    if (status) this.setStatus(status);
  }

  override get subtitle() {
    return this.finishedDate ? `До ${this.finishedDate}` : super.getCardTitle();
  }

  override getCardTitle() {
    return this.title;
  }

  getStatus(isCompleted: boolean): TaskStatusModel | undefined {
    return this.statusMap.get(codeOf(isCompleted));
  }

  /** Called after the platform has accepted the new state. */
  toggleCompleted({ store: form }: { store: CardForm }) {
    const isCompleted = !this.isCompleted;
    const status = this.getStatus(isCompleted);
    if (!status) return;
    this.isCompleted = isCompleted;
    this.setStatus(status);
    const states = form.mapFields.get(ETaskFields.state)?.store;
    if (!(states instanceof StackSectionsItemsStore)) return;
    const options: FieldOption[] = states.sections[0]?.data ?? [];
    const option = options.find(({ code }) => code === codeOf(isCompleted));
    if (option) states.setSelectedItems([option]);
  }
}
