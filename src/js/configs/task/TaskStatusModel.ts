import { type FieldOption, type Gradient, mapStatusColorGradient, Status } from '@/eav/model';
import { EEavTaskState } from './constants';

const GREEN = 3;
const BLUE = 5;

/** A task's state, shown where other records show their status. */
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
    return mapStatusColorGradient.get(this.isCompleted ? GREEN : BLUE)!.gradient;
  }

  override getBadgeTextColor() {
    return 'white';
  }
}
