/*
 * Adds a flat list of items to the keyed choice. The list and the choice are separate arrays:
 * filling or replacing the list leaves the choice alone, while `clear` and `deleteItemFromItems`
 * change both.
 */
import { action, makeObservable, observable } from 'mobx';
import { KeyedSelection } from './KeyedSelection';

export interface StackItemOptions<T> {
  items: readonly T[];
  getKey: (item: T) => string;
  /** Wins over `selectedKeys`; the chosen items need not be among `items`. */
  selectedItems?: readonly T[];
  selectedKeys?: ReadonlySet<string>;
}

/** One flat list that its owner fills, with the items chosen from it. */
export class StackItemStore<T> extends KeyedSelection<T> {
  items: T[];

  constructor({ items, getKey, selectedItems, selectedKeys }: StackItemOptions<T>) {
    // Items chosen by keys come in the order of `items`: keys 3 and 2 over items 1, 2, 3 give 2,
    // 3. With neither option nothing is chosen. The parameter `getKey` is used because `this` does
    // not exist before `super` returns.
    super(getKey, selectedItems ?? items.filter((item) => selectedKeys?.has(getKey(item))));
    this.items = [...items];
    makeObservable(this, {
      items: observable.ref,
      deleteItemFromItems: action,
      pushItemToItems: action,
      setItems: action,
    });
  }

  checkSelectedFunction(item: T): boolean {
    return this.selectedKeys.has(this.getKey(item));
  }

  override clear() {
    super.clear();
    this.items = [];
  }

  deleteItemFromItems(item: T) {
    const key = this.getKey(item);
    this.deleteItem(item);
    this.items = this.items.filter((listed) => this.getKey(listed) !== key);
  }

  pushItemToItems(item: T) {
    this.items = [...this.items, item];
  }

  pushItemsToSelectedItems(items: readonly T[]) {
    this.addMissing(items);
  }

  setItems(items: readonly T[]) {
    this.items = [...items];
  }
}
