import { action, makeObservable, observable } from 'mobx';
import { DebouncedInputModel } from '@/components/debouncedInput';
import type { FilterPageInputs } from '@/eav/filters/screen';
import { DebounceConstants } from '@/utils/debounce';

export enum EFilterTabKeys {
  all = 0,
  selected = 1,
  /** No tab is selected while the screen is opening. */
  none = -1,
}

export const filterTabs = [
  { id: EFilterTabKeys.all, title: 'Все' },
  { id: EFilterTabKeys.selected, title: 'Выбранные' },
] as const;

type Options = Pick<FilterPageInputs, 'application'> & { countSize: number };

export class EavFilterTopBarWithTabsModel {
  activeTab: EFilterTabKeys = EFilterTabKeys.none;
  /** Whether the user is searching for fields by name. */
  searchable = false;
  countSize: number;
  readonly tabs = filterTabs;
  readonly application: Options['application'];
  readonly inputModel = new DebouncedInputModel({
    delay: DebounceConstants.FILTER_SEARCH,
    placeholder: 'Название поля',
  });

  constructor({ application, countSize }: Options) {
    this.application = application;
    this.countSize = countSize;
    makeObservable(this, {
      activeTab: observable,
      searchable: observable,
      countSize: observable,
      setActiveTab: action.bound,
      setIsSearchable: action.bound,
      setCountSize: action.bound,
    });
  }

  setActiveTab(tab: EFilterTabKeys) {
    this.activeTab = tab;
  }

  setIsSearchable(searchable: boolean) {
    this.searchable = searchable;
  }

  setCountSize(count: number) {
    this.countSize = count;
  }
}
