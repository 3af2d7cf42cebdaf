import { action, computed, makeObservable, observable, reaction } from 'mobx';
import { DebouncedInputModel } from '@/components/debouncedInput';
import type { ItemsSection, StackSectionsItemsStore } from '@/components/selection';
import { afterInteractions } from '@/platform/interactions';
import { isOwnFault, tellFailure } from '@/services/network';
import { DebounceConstants } from '@/utils/debounce';
import { PendingChoice } from '@/utils/PendingChoice';
import { filterItemsWithTitleFunction } from '@/utils/searchText';
import { isClearingItem } from './clearingItem';

export interface SearchablePickerOptions<T> {
  /** Edited as it stands: give a copy where the user may back out. */
  itemsStore: StackSectionsItemsStore<T>;
  multiple: boolean;
  placeholder?: string;
  /** Finds further sections. */
  search?: (text: string) => Promise<ItemsSection<T>[]>;
}

const withItems = <T>({ data }: ItemsSection<T>) => data.length > 0;

/**
 * What all sheets do in which items are picked with the help of a typed text. The text narrows the sections that the
 * field offers by itself; those found for it are shown as they came.
 */
export class SearchablePicker<T> {
  remoteSections: ItemsSection<T>[] = [];
  readonly itemsStore: StackSectionsItemsStore<T>;
  readonly inputModel: DebouncedInputModel;
  /** What was pressed and still has to be asked for. */
  readonly choice: PendingChoice;
  protected readonly multiple: boolean;
  private readonly search: SearchablePickerOptions<T>['search'];
  private failedText: string | undefined = undefined;

  constructor({ itemsStore, multiple, placeholder, search }: SearchablePickerOptions<T>) {
    this.itemsStore = itemsStore;
    this.multiple = multiple;
    this.choice = new PendingChoice(multiple);
    this.search = search;
    this.inputModel = new DebouncedInputModel({ placeholder, delay: DebounceConstants.textInputWithFetch });
    makeObservable<this, 'failedText' | 'setFailedText'>(this, {
      failedText: observable,
      setFailedText: action,
      remoteSections: observable.ref,
      staticSections: computed,
      sections: computed,
      setRemoteSections: action,
      clear: action.bound,
    });
    reaction(
      () => this.inputModel.debouncedValue,
      () => void this.find(),
    );
  }

  /** The search for the typed text got no answer, which is not the same as finding nothing. */
  get hasFailed(): boolean {
    return this.failedText === this.inputModel.debouncedValue;
  }

  /** Offered beside the store's own sections. */
  protected get moreSections(): readonly ItemsSection<T>[] {
    return [];
  }

  get staticSections(): ItemsSection<T>[] {
    const { sections, getTitle = () => '' } = this.itemsStore;
    const searchText = this.inputModel.debouncedValue;
    return [...sections, ...this.moreSections]
      .map((section) => ({
        ...section,
        data: filterItemsWithTitleFunction({ items: section.data ?? [], getTitle, searchText }),
      }))
      .filter(withItems);
  }

  get sections(): ItemsSection<T>[] {
    return [...this.staticSections, ...this.remoteSections.filter(withItems)];
  }

  setRemoteSections(sections: ItemsSection<T>[]) {
    this.remoteSections = sections;
  }

  clear() {
    this.choice.cancel();
    this.itemsStore.clear();
  }

  checkIsSpecialToClearPressed(item: T): boolean {
    return isClearingItem(item);
  }

  /** `apply` hands the selection back and closes the sheet. */
  readonly onItemPress = (item: T, apply: () => void) => {
    this.inputModel.clear();
    if (this.checkIsSpecialToClearPressed(item)) {
      this.clear();
      apply();
    } else {
      afterInteractions(() => this.pick(item, apply));
    }
  };

  /** Backspace takes back the last choice once there is no text before it. */
  readonly onKeyPress = ({ nativeEvent }: { nativeEvent: { key: string } }) => {
    if (nativeEvent.key === 'Backspace' && this.inputModel.value === '') this.itemsStore.popItem();
  };

  protected pick(item: T, apply: () => void) {
    const { itemsStore } = this;
    if (!this.multiple) {
      itemsStore.setSelectedItems([item]);
      apply();
    } else if (itemsStore.checkSelected(item)) {
      itemsStore.deleteItem(item);
    } else {
      itemsStore.pushItem(item);
    }
  }

  /** Runs by itself when the typing pauses; called again after a failure. */
  readonly find = async () => {
    const text = this.inputModel.debouncedValue;
    if (!this.search || text === '') return;
    this.setFailedText(undefined);
    try {
      const sections = await this.search(text);
      // A late answer to a text that is no longer asked for is dropped.
      if (text === this.inputModel.debouncedValue) this.setRemoteSections(sections);
    } catch (failure) {
      if (text !== this.inputModel.debouncedValue) return;
      this.setFailedText(text);
      // The previous results stay. A programming error is not shown to the user.
      if (!isOwnFault(failure)) tellFailure(failure);
    }
  };

  private setFailedText(text: string | undefined) {
    this.failedText = text;
  }
}
