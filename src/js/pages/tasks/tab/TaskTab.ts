import { action, makeObservable, observable } from 'mobx';
import type { ETaskTabs, TaskTab as TaskTabRecord } from '@/configs/task';

/** A group of the user's tasks, with their number. */
export class TaskTab {
  readonly key: ETaskTabs;
  readonly originalTitle: string;
  readonly filter: TaskTabRecord['filter'];
  total: number;
  selected = false;

  constructor({ id, title, total, filter }: TaskTabRecord) {
    this.key = id;
    this.originalTitle = title;
    this.filter = filter;
    this.total = total;
    makeObservable(this, { total: observable, selected: observable, setSelected: action, setTotal: action });
  }

  get title(): string {
    return `${this.originalTitle} ${this.total ? `(${this.total})` : ''}`;
  }

  setSelected(selected: boolean) {
    this.selected = selected;
  }

  setTotal(total: number) {
    this.total = total;
  }

  increaseTotal() {
    this.setTotal(this.total + 1);
  }

  decreaseTotal() {
    this.setTotal(Math.max(0, this.total - 1));
  }
}
