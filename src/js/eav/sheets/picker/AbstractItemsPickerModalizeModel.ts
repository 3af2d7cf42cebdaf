import { computed, makeObservable } from 'mobx';
import type { ReactNode } from 'react';
import {
  type ItemsSection,
  type StackSectionsItemsOptions,
  StackSectionsItemsStore,
} from '@/components/selection';
import type { FieldAppearance, FormOptions } from '@/eav/forms';
import { reportFault } from '@/services/analytics';
import { isOwnFault } from '@/services/network';
import type { PendingChoice } from '@/utils/PendingChoice';
import { SearchablePicker } from './SearchablePicker';

export interface PickerItemProps<T> {
  item: T;
  /** The item's place in its section. */
  index: number;
  selected: boolean;
  onPress: () => void;
  /** For rows that hand over another item than the one they show. */
  onPressWithNewItem: (item: T) => void;
  /** For rows that have to ask before their item can be chosen. */
  choice: PendingChoice;
}

/** What pickers read of a field's settings. */
export type PickerFormOptions = Pick<FormOptions, 'multiple'> &
  Partial<Pick<FormOptions, 'required' | 'needToCheckBeforeEditRequiredBeforeUpdate'>>;

/** Finds what a typed text may mean. */
interface ItemsHelper<Reply> {
  search(text: string): Promise<Reply>;
  readonly loading: boolean;
}

interface PopularItems<T> {
  fetchData(): Promise<unknown>;
  readonly data: readonly ItemsSection<T>[];
  readonly loading: boolean;
}

export interface ItemsPickerOptions<T, Reply = unknown> {
  /** What the picker's store starts from, such as a copy of the field's store. */
  storeProps: StackSectionsItemsOptions<T>;
  renderItem: (props: PickerItemProps<T>) => ReactNode;
  /** The chip of a chosen item, before the typed text. */
  renderSelectedItem: (item: T, index: number) => ReactNode;
  formOptions: PickerFormOptions;
  appearance: Pick<FieldAppearance, 'placeholder'>;
  itemsHelper?: ItemsHelper<Reply>;
  parseJSON?: (reply: Reply) => ItemsSection<T>[] | undefined;
  popularRelationFieldService?: PopularItems<T>;
}

/** Every failure ends here: the picker goes on with what it has. */
function searchWith<T, Reply>({ itemsHelper, parseJSON }: ItemsPickerOptions<T, Reply>) {
  if (!itemsHelper) return undefined;
  return async (text: string) => {
    let step = 'itemsHelper.search:';
    try {
      const asked = itemsHelper.search(text);
      step = 'itemsHelper:';
      const reply = await asked;
      step = 'itemsHelper: AbstractItemsPickerModalizeModel.parseJSON:';
      return parseJSON?.(reply) ?? [];
    } catch (failure) {
      if (isOwnFault(failure)) reportFault(`AbstractItemsPickerModalizeModel.${step}`, failure);
      throw failure;
    }
  };
}

function joinByTitle<T>(sections: ItemsSection<T>[], getKey: (item: T) => unknown): ItemsSection<T>[] {
  const joined: ItemsSection<T>[] = [];
  for (const section of sections) {
    const first = section.title ? joined.find(({ title }) => title === section.title) : undefined;
    if (!first) {
      joined.push({ ...section });
      continue;
    }
    const known = new Set(first.data.map(getKey));
    first.data = [...first.data, ...section.data.filter((item) => !known.has(getKey(item)))];
  }
  return joined;
}

/** Drives one opening of the items picker. The field changes only when the picker hands its choice back. */
export class AbstractItemsPickerModalizeModel<T, Reply = unknown> extends SearchablePicker<T> {
  readonly renderItem: ItemsPickerOptions<T>['renderItem'];
  readonly renderSelectedItem: ItemsPickerOptions<T>['renderSelectedItem'];
  readonly formOptions: PickerFormOptions;
  readonly appearance: ItemsPickerOptions<T>['appearance'];
  readonly itemsHelper: ItemsHelper<Reply> | undefined;
  readonly popularRelationFieldService: PopularItems<T> | undefined;

  constructor(options: ItemsPickerOptions<T, Reply>) {
    super({
      itemsStore: new StackSectionsItemsStore({ ...options.storeProps, getFilterValue: () => '' }),
      multiple: options.formOptions.multiple,
      placeholder: options.appearance.placeholder,
      search: searchWith(options),
    });
    this.renderItem = options.renderItem;
    this.renderSelectedItem = options.renderSelectedItem;
    this.formOptions = options.formOptions;
    this.appearance = options.appearance;
    this.itemsHelper = options.itemsHelper;
    this.popularRelationFieldService = options.popularRelationFieldService;
    makeObservable(this, { loading: computed });
  }

  get showSearchModule(): boolean {
    return this.itemsHelper !== undefined;
  }

  get loading(): boolean {
    return Boolean(this.popularRelationFieldService?.loading || this.itemsHelper?.loading);
  }

  protected override get moreSections() {
    return this.popularRelationFieldService?.data ?? [];
  }

  /** Here what was found comes first. Popular records join the found ones of their kind, under one title. */
  override get sections(): ItemsSection<T>[] {
    const found = this.remoteSections.filter(({ data }) => data.length > 0);
    return joinByTitle([...found, ...this.staticSections], this.itemsStore.getKey);
  }

  /** Asks for the records that the user often refers to. */
  init() {
    void this.popularRelationFieldService?.fetchData();
  }

  /** Here the only choice can be taken back, and the sheet stays open for another. */
  protected override pick(item: T, apply: () => void) {
    if (!this.formOptions.multiple && this.itemsStore.checkSelected(item)) this.clear();
    else super.pick(item, apply);
  }
}
