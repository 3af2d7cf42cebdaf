import { makeAutoObservable, observable } from 'mobx';
import type { SortDirection } from '@/eav/requests';
import type { NotificationGroupInfo, NotificationsQuery } from './requests';

export const ALL_GROUPS = 'all';

export type ReadOption = 'unRead' | 'all';

/** The filter and the order of the notifications in the tab. */
export class NotificationFilterStore {
  currentSortOrder: SortDirection = 'desc';
  notificationGroupsInfo: readonly NotificationGroupInfo[] = [];
  currentAlias = ALL_GROUPS;
  currentReadOption: ReadOption = 'unRead';

  constructor() {
    makeAutoObservable(this, { notificationGroupsInfo: observable.ref });
  }

  get currentSortOrderSet(): ReadonlySet<string> {
    return new Set([this.currentSortOrder]);
  }

  checkSelectedGroupInfo({ alias }: NotificationGroupInfo) {
    return alias === this.currentAlias;
  }

  getFilter(): NotificationsQuery['filter'] {
    return { ...(this.currentReadOption === 'unRead' && { read: 0 }), groups_alias: [this.currentAlias] };
  }

  setReadOption(option: ReadOption) {
    this.currentSortOrder = 'desc';
    this.currentReadOption = option;
  }

  setCurrentAlias(alias: string) {
    this.currentAlias = alias;
  }

  setCurrentSortOrder(order: SortDirection) {
    this.currentSortOrder = order;
  }

  /** Rotates the groups until "all" comes first. */
  setNotificationGroupsInfo(groups: readonly NotificationGroupInfo[]) {
    const start = Math.max(
      0,
      groups.findIndex(({ alias }) => alias === ALL_GROUPS),
    );
    this.notificationGroupsInfo = [...groups.slice(start), ...groups.slice(0, start)];
  }

  clear() {
    this.setReadOption('unRead');
    this.currentAlias = ALL_GROUPS;
    this.notificationGroupsInfo = [];
  }
}
