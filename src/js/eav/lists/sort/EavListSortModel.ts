import { action, computed, makeObservable, observable } from 'mobx';
import type { DefaultBlocksOfFieldsStore, SortField } from '@/eav/forms';

export interface SortValue {
  active: string;
  direction: 'asc' | 'desc';
}

/** The ways in which a list can be sorted, two for each field of its filter, and the one that is chosen. */
export class EavListSortModel {
  readonly sortFields: readonly SortField[];
  currentSortField: SortField | undefined = undefined;

  constructor(
    store: Pick<DefaultBlocksOfFieldsStore, 'getSortFields'>,
    currentFilter?: { sort_value?: SortValue | null } | null,
  ) {
    this.sortFields = store.getSortFields();
    const saved = currentFilter?.sort_value;
    this.currentSortField = this.sortFields.find((field) =>
      EavListSortModel.checkSortFieldIsSame(field, saved),
    );
    makeObservable(this, {
      currentSortField: observable.ref,
      selected: computed,
      formattedDataForSortFilter: computed,
      setCurrentSortField: action.bound,
    });
  }

  static checkSortFieldIsSame(first?: SortValue | null, second?: SortValue | null): boolean {
    return (
      Boolean(first && second) && first?.active === second?.active && first?.direction === second?.direction
    );
  }

  get selected(): boolean {
    return this.currentSortField !== undefined;
  }

  /** For the sort screen: the current way comes first. */
  get formattedDataForSortFilter() {
    const { sortFields, currentSortField: current } = this;
    const others = sortFields.filter((field) => !EavListSortModel.checkSortFieldIsSame(field, current));
    return { sortFields: current ? [current, ...others] : sortFields, currentSortField: current };
  }

  setCurrentSortField(field: SortField) {
    // The same way chosen again must not search again.
    if (!EavListSortModel.checkSortFieldIsSame(field, this.currentSortField)) this.currentSortField = field;
  }

  getSortFilterOption() {
    const { currentSortField: current } = this;
    return current && { sort_by: current.active, sort_direction: current.direction };
  }

  /** The current order as the list's settings keep it. */
  getCurrentSortValue() {
    if (!this.currentSortField) return undefined;
    const { active, direction, title, subTitle } = this.currentSortField;
    return { active, direction, label: `${title}, ${subTitle}` };
  }
}
