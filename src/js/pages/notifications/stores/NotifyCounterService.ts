import { action, makeObservable, observable } from 'mobx';
import { onSignOut } from '@/services/session';
import { Latest } from '@/utils/Latest';
import { ALL_GROUPS } from './NotificationFilterStore';
import { type NotificationGroupInfo, NotificationsNetworkLayer } from './requests';

/** How many unread notifications each group has. */
export class NotifyCounterService {
  private counts: ReadonlyMap<string, number> = new Map();
  private readonly latest = new Latest();

  constructor() {
    makeObservable<this, 'counts'>(this, { counts: observable.ref, setCounterByGroups: action });
  }

  getCountByAlias(alias: string) {
    return this.counts.get(alias) ?? 0;
  }

  setCounterByGroups(groups: readonly NotificationGroupInfo[]) {
    this.counts = new Map(groups.map(({ alias, count }) => [alias, count]));
  }

  async refresh() {
    const isCurrent = this.latest.begin();
    const { groups } = await new NotificationsNetworkLayer().getNotifications({
      filter: { groups_alias: [ALL_GROUPS], read: 0 },
      limit: 0,
      offset: 0,
    });
    // After several quick marks an older answer may arrive last.
    if (isCurrent()) this.setCounterByGroups(groups);
  }

  clear() {
    this.setCounterByGroups([]);
  }
}

export const notifyCounterService = new NotifyCounterService();
onSignOut('counters', () => notifyCounterService.clear());
