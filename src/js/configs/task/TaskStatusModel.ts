import { type FieldOption, type Gradient, mapStatusColorGradient, Status } from '@/eav/model';
import { EEavTaskState, TASK_STATE_COLORS } from './constants';

/** The state of a task, shown like the status of other records. */
export class TaskStatusModel extends Status {
  readonly option: FieldOption;

  constructor(option: FieldOption) {
    super({ id: Number(option.id), title: option.text, color_id: 1, color: 'blue' });
    this.option = option;
  }

  get isCompleted() {
    return this.option.code === EEavTaskState.completed;
  }

  override getGradientColor(): Gradient {
    const state = this.isCompleted ? EEavTaskState.completed : EEavTaskState.active;
    return mapStatusColorGradient.get(TASK_STATE_COLORS[state])!.gradient;
  }

  override getBadgeTextColor() {
    return 'white';
  }
}
