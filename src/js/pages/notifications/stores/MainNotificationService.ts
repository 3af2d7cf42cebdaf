import { onSignOut } from '@/services/session';
import { localNotifyService } from '@/services/toasts';
import { NotificationFilterStore } from './NotificationFilterStore';
import { NotificationListService } from './NotificationListService';
import { notifyCounterService } from './NotifyCounterService';
import { markNotifications } from './requests';
import type { NotificationSection, UserNotification } from './sections';

const tellFailed = () => void localNotifyService.showError('Не удалось выполнить запрос в уведомлениях');

/** The user's notifications. The first page is loaded at the session's start, for the dot on the tab. */
export class MainNotificationService {
  readonly filter = new NotificationFilterStore();
  readonly networkService: NotificationListService;

  constructor(private counters = notifyCounterService) {
    this.networkService = new NotificationListService(this.filter, counters);
  }

  init() {
    return this.networkService.loader.refresh();
  }

  /** Marks a record's notifications, starting with `from`. Resolves with whether the platform accepted it. */
  async mark({ context, data }: NotificationSection, from: UserNotification, isRead: boolean) {
    try {
      await markNotifications(context, from.createdAt.date, isRead);
    } catch {
      tellFailed();
      return false;
    }
    for (const one of data) if (one === from || one.time >= from.time) one.setRead(isRead);
    this.counters.refresh().catch(tellFailed);
    return true;
  }

  /** Marks all notifications of a section in the unread list, and removes the section. */
  async readSection(section: NotificationSection, onBeforeRemoval?: () => void) {
    const oldest = section.data.reduce((older, one) => (one.time < older.time ? one : older));
    if (!(await this.mark(section, oldest, true))) return;
    onBeforeRemoval?.();
    this.networkService.deleteSection(section);
  }

  clear() {
    this.filter.clear();
    this.networkService.clear();
  }
}

export const mainNotificationService = new MainNotificationService();
onSignOut('counters', () => mainNotificationService.clear());
