import { action, computed, makeObservable, observable } from 'mobx';
import { type ItemsSection, KeyedSelection } from './KeyedSelection';

export interface StackSectionsItemsOptions<T> {
  sections: ItemsSection<T>[];
  selectedItems: readonly T[];
  getKey: (item: T) => string;
  getTitle?: (item: T) => string;
  getSubtitle?: (item: T) => string | undefined;
  getFilterValue?: (item: T) => unknown;
  /** Gives the filter's value for the whole store, instead of one for each chosen item. */
  getFilterValues?: () => unknown[];
  getCloneItem?: (item: T) => T;
}

/** The items chosen in a field, and the sections of items from which the user can choose. */
export class StackSectionsItemsStore<T> extends KeyedSelection<T> {
  sections: ItemsSection<T>[];
  readonly getTitle?: (item: T) => string;
  readonly getSubtitle?: (item: T) => string | undefined;
  readonly getFilterValue?: (item: T) => unknown;
  readonly getCloneItem?: (item: T) => T;

  constructor(options: StackSectionsItemsOptions<T>) {
    super(options.getKey, options.selectedItems);
    this.sections = options.sections;
    this.getTitle = options.getTitle;
    this.getSubtitle = options.getSubtitle;
    this.getFilterValue = options.getFilterValue;
    this.getCloneItem = options.getCloneItem;
    // Only a function that the caller has given: a store passed as options also has the method of this class.
    if (Object.hasOwn(options, 'getFilterValues') && options.getFilterValues) {
      this.getFilterValues = options.getFilterValues;
    }
    makeObservable(this, {
      sections: observable.ref,
      text: computed,
      setKeys: action,
      unshiftItem: action,
      setSections: action,
      clearSections: action,
    });
  }

  get text(): string | undefined {
    const { getTitle } = this;
    return getTitle && this.selected
      ? this.selectedItems.map((item) => getTitle(item)).join(', ')
      : undefined;
  }

  readonly isSelected = this.checkSelected;

  setKeys(keys: Iterable<string>) {
    const wanted = new Set(keys);
    // Each key is taken once, although two sections may offer the same item.
    this.selectedItems = this.getSectionAsArray().filter((item) => wanted.delete(this.getKey(item)));
  }

  pushItem(item: T) {
    this.addMissing([item]);
  }

  override addItem(item: T) {
    this.addMissing([item]);
  }

  pushItems(items: readonly T[]) {
    this.addMissing(items);
  }

  unshiftItem(item: T) {
    if (!this.selectedKeys.has(this.getKey(item))) this.selectedItems = [item, ...this.selectedItems];
  }

  setSections(sections: ItemsSection<T>[]) {
    this.sections = sections;
  }

  clearSections() {
    this.sections = [];
  }

  getSectionAsArray(): T[] {
    return this.sections.flatMap((section) => section.data);
  }

  getFilterValues(): unknown[] {
    const { getFilterValue } = this;
    return getFilterValue ? this.selectedItems.map((item) => getFilterValue(item)) : [];
  }

  getClone(): StackSectionsItemsStore<T> {
    const copy = (items: T[]) =>
      this.getCloneItem ? items.map((item) => this.getCloneItem!(item)) : [...items];
    return new StackSectionsItemsStore<T>({
      ...this,
      sections: this.sections.map((section) => ({ ...section, data: copy(section.data) })),
      selectedItems: copy(this.selectedItems),
    });
  }
}
