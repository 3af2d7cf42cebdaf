import { action, makeObservable, observable } from 'mobx';
import { EavListCellModel } from '@/eav/lists';
import { type EAVFieldsWithValues, type EAVInitApplicationData, type EavRecord, Status } from '@/eav/model';
import { StatusColorfulTagModel } from '@/eav/tags';
import { EEavTaskState, ETaskFields, TASK_STATE_COLORS } from './constants';
import { TaskModelHelper } from './TaskModelHelper';

const colors: Partial<Record<string, number>> = TASK_STATE_COLORS;

const unknownState = () =>
  new Status({
    id: null,
    title: 'Ошибка получения статуса',
    color: 'red',
    bg_color: 'white',
    background: 'white',
  });

/** A task in a list, where it can be completed and reopened. */
export class TaskListModel extends EavListCellModel {
  /** The states of a task by their codes. */
  readonly statusMap: ReadonlyMap<string, Status>;
  isCompleted = false;
  readonly templateId: number;
  readonly model_related: EAVFieldsWithValues | undefined;
  readonly isRelatedWithBid: boolean;

  constructor(record: EavRecord, initData?: EAVInitApplicationData | null) {
    super(record, initData);
    const options = initData?.getField(ETaskFields.state)?.config?.settings?.options ?? [];
    this.statusMap = new Map(
      options.map(({ id, text, code = '' }) => [
        code,
        new Status({ id: Number(id), title: text, color_id: colors[code] }),
      ]),
    );
    const { isCompleted, templateId, model_related, isRelatedWithBid } = TaskModelHelper.getMetaInfo(this);
    this.isCompleted = isCompleted;
    this.templateId = templateId;
    this.model_related = model_related;
    this.isRelatedWithBid = isRelatedWithBid;

    this.visibleTitle = String(this.main(ETaskFields.name).value ?? '');
    this.visibleSubtitle = this.dateOf(ETaskFields.finish_date_planned);
    this.showStatus = true;
    this.showState(this.statusMap.get(this.main(ETaskFields.state).code ?? '') ?? unknownState());
    makeObservable(this, { isCompleted: observable, toggleCompleted: action.bound });
  }

  /** Updates the row after the platform has accepted the change. */
  toggleCompleted() {
    this.isCompleted = !this.isCompleted;
    const state = this.statusMap.get(this.isCompleted ? EEavTaskState.completed : EEavTaskState.active);
    if (state) this.showState(state);
  }

  private showState(state: Status) {
    this.setStatus(state);
    this.statusTag = new StatusColorfulTagModel({ currentStatus: state });
  }
}
