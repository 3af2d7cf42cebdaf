import { action, computed, makeObservable, observable } from 'mobx';
import { answerByKey } from '@/utils/answerByKey';

export interface ItemsSection<T> {
  key: string;
  title?: string;
  /** A line under the section. */
  needSeparator?: boolean;
  data: T[];
}

/**
 * The chosen items, in the order in which they were chosen. Items with the same key count as the same. Each
 * change creates a new array, so one that was read before stays as it was.
 */
export class KeyedSelection<T> {
  selectedItems: T[];
  readonly getKey: (item: T) => string;
  private readonly hasKey = answerByKey((key: string) => this.selectedKeys.has(key));

  constructor(getKey: (item: T) => string, selectedItems: readonly T[]) {
    this.getKey = getKey;
    this.selectedItems = [...selectedItems];
    makeObservable<this, 'addMissing'>(this, {
      selectedItems: observable.ref,
      selectedKeys: computed,
      selected: computed,
      selectedSize: computed,
      setSelectedItems: action,
      addItem: action,
      addMissing: action,
      deleteItem: action,
      popItem: action,
      clear: action,
    });
  }

  get selectedKeys(): Set<string> {
    return new Set(this.selectedItems.map((item) => this.getKey(item)));
  }

  get selected(): boolean {
    return this.selectedItems.length > 0;
  }

  get selectedSize(): number {
    return this.selectedItems.length;
  }

  // Handed to rows as an unbound function.
  readonly checkSelected = (item: T): boolean => this.hasKey(this.getKey(item));

  setSelectedItems(items: readonly T[]) {
    this.selectedItems = [...items];
  }

  addItem(item: T) {
    this.selectedItems = [...this.selectedItems, item];
  }

  /** Adds those whose key is not chosen yet. */
  protected addMissing(items: readonly T[]) {
    const keys = new Set(this.selectedKeys);
    const missing = items.filter((item) => !keys.has(this.getKey(item)) && keys.add(this.getKey(item)));
    this.selectedItems = [...this.selectedItems, ...missing];
  }

  deleteItem(item: T) {
    const key = this.getKey(item);
    if (this.selectedKeys.has(key)) {
      this.selectedItems = this.selectedItems.filter((chosen) => this.getKey(chosen) !== key);
    }
  }

  popItem() {
    if (this.selected) this.selectedItems = this.selectedItems.slice(0, -1);
  }

  clear() {
    this.selectedItems = [];
  }
}
