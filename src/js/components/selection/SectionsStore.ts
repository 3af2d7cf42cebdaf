/*
 * Keeps a set of chosen keys beside sections of items and derives the chosen items, their text and
 * their filter values from the two. These are found by walking the sections, so they follow the
 * order of the sections and not that of choosing. A key that no section holds still counts in the
 * size, but gives no item.
 */
import { action, computed, makeObservable, type ObservableSet, observable } from 'mobx';
import { answerByKey } from '@/utils/answerByKey';

export interface SectionsOptions<T, S extends { data: T[] } = { data: T[] }> {
  sections?: S[];
  selectedKeys?: Iterable<string>;
  getKey: (item: T) => string;
  getTitle: (item: T) => string;
  getFilterValue: (item: T) => unknown;
}

/** A choice by keys over sections of items: what the choice sheet holds while it is open. */
export class SectionsStore<T, S extends { data: T[] } = { data: T[] }> {
  sections: S[];
  selectedKeys: ObservableSet<string>;
  readonly getKey: (item: T) => string;
  readonly getTitle: (item: T) => string;
  readonly getFilterValue: (item: T) => unknown;
  /**
   * Reads `selectedKeys` only when it is called, so it may be set up before the constructor fills
   * the set, and it follows a set that `setKeys` puts in its place.
   */
  private readonly hasKey = answerByKey((key: string) => this.selectedKeys.has(key));

  constructor({ sections = [], selectedKeys = [], getKey, getTitle, getFilterValue }: SectionsOptions<T, S>) {
    this.sections = sections;
    // A copy, so choosing here leaves the caller's collection as it was.
    this.selectedKeys = observable.set(new Set(selectedKeys));
    this.getKey = getKey;
    this.getTitle = getTitle;
    this.getFilterValue = getFilterValue;
    makeObservable(this, {
      sections: observable.ref,
      selectedKeys: observable.ref,
      selectedSize: computed,
      selected: computed,
      selectedItems: computed,
      text: computed,
      clear: action,
      addItem: action,
      deleteItem: action,
      setKeys: action,
    });
  }

  // Both are handed to rows as unbound functions.
  readonly isSelected = (item: T): boolean => this.hasKey(this.getKey(item));
  readonly checkSelected = this.isSelected;

  get selectedSize(): number {
    return this.selectedKeys.size;
  }

  get selected(): boolean {
    return this.selectedSize > 0;
  }

  get selectedItems(): T[] {
    if (!this.selected) return [];
    return this.sections.flatMap(({ data }) =>
      data.filter((item) => this.selectedKeys.has(this.getKey(item))),
    );
  }

  get text(): string | undefined {
    return this.selected ? this.selectedItems.map((item) => this.getTitle(item)).join(', ') : undefined;
  }

  clear() {
    this.selectedKeys.clear();
  }

  addItem(item: T) {
    this.selectedKeys.add(this.getKey(item));
  }

  deleteItem(item: T) {
    this.selectedKeys.delete(this.getKey(item));
  }

  setKeys(keys: Iterable<string>) {
    // A new set takes the place of the old one. `selectedKeys` is observed by reference as well,
    // so its readers learn of the swap.
    this.selectedKeys = observable.set(new Set(keys));
  }

  getFilterValues(): unknown[] {
    return this.selectedItems.map((item) => this.getFilterValue(item));
  }

  getClone(): SectionsStore<T, S> {
    // The spread hands over the functions and the keys, which the constructor copies into a set of
    // its own. The sections go through JSON, so items must survive that: a Date would become a
    // string.
    return new SectionsStore<T, S>({ ...this, sections: JSON.parse(JSON.stringify(this.sections)) });
  }
}
