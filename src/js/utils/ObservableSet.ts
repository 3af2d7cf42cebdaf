import { action, computed, makeObservable, observable } from 'mobx';

/** An observable set of distinct members. */
export class ObservableSet<T> {
  readonly set;

  constructor({ items }: { items: readonly T[] }) {
    this.set = observable.set<T>(items, { deep: false });
    makeObservable(this, {
      size: computed,
      addItem: action.bound,
      deleteItem: action.bound,
      clear: action.bound,
    });
  }

  get size() {
    return this.set.size;
  }

  addItem(item: T) {
    this.set.add(item);
  }

  deleteItem(item: T) {
    this.set.delete(item);
  }

  clear() {
    this.set.clear();
  }
}
