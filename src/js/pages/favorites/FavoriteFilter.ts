import { action, makeObservable, observable } from 'mobx';
import type { FilterSource } from '@/eav/lists';
import type { FilterEntry, InitData } from '@/eav/model';
import { terms } from '@/eav/model';
import { readEach } from '@/services/answers';
import { initializeDataStore } from '@/stores/initializeData';
import { answerByKey } from '@/utils/answerByKey';

/** The favourites of one application, or all of them. */
export interface FavoriteGroup {
  alias: string;
  title: string;
  /** The value for the search: the last part of the application's type. */
  type: string;
  count: number;
}

/** The groups of favourites whose applications the session knows. */
export const readGroups = (entries: NonNullable<InitData['favorite_filter_groups']>): FavoriteGroup[] =>
  readEach('A group of favourites', entries, ({ type, counter }) => {
    const application = initializeDataStore.getApplicationByType(type);
    if (!application) return [];
    const { alias, title } = application;
    return { alias, title, type: type.split('\\').at(-1)!, count: Number(counter) || 0 };
  }).flat();

/** The filter for the list of favourites. It is never saved. */
export class FavoriteFilter implements FilterSource {
  applications: FavoriteGroup[] = [];
  currentApplication: FavoriteGroup | undefined = undefined;
  private readonly isCurrent = answerByKey((alias: string) => alias === this.currentApplication?.alias);

  constructor() {
    makeObservable(this, {
      applications: observable.ref,
      currentApplication: observable.ref,
      setApplications: action,
      setCurrentApplication: action,
    });
  }

  isSelected(group: FavoriteGroup): boolean {
    return this.isCurrent(group.alias);
  }

  /** Sets the groups, adds the group of all favourites before them, and selects it. */
  setApplications(groups: readonly FavoriteGroup[]) {
    const count = groups.reduce((sum, group) => sum + group.count, 0);
    this.currentApplication = { alias: '', title: 'Все', type: '', count };
    this.applications = [this.currentApplication, ...groups];
  }

  setCurrentApplication(group: FavoriteGroup) {
    this.currentApplication = group;
  }

  getFilterValues(): FilterEntry[] {
    return [
      terms('model_type', [this.currentApplication?.type ?? '']),
      terms('author_id', [{ special: 'myself' }]),
      terms('active', [true]),
    ];
  }

  getFilterViewState() {
    return {};
  }
}
