import { onSignOut } from '@/services/session';
import { localNotifyService } from '@/services/toasts';
import { NotificationFilterStore } from './NotificationFilterStore';
import { NotificationListService } from './NotificationListService';
import { notifyCounterService } from './NotifyCounterService';
import { markNotifications } from './requests';
import type { NotificationSection, UserNotification } from './sections';

const tellFailed = () => void localNotifyService.showError('Не удалось выполнить запрос в уведомлениях');

/** The user's notifications. Their first page comes with the session: it sets the dot of their tab. */
export class MainNotificationService {
  readonly filter = new NotificationFilterStore();
  readonly networkService: NotificationListService;

  constructor(private counters = notifyCounterService) {
    this.networkService = new NotificationListService(this.filter, counters);
  }

  init() {
    return this.networkService.loader.refresh();
  }

  /** Marks a record's notifications from one of them on, and tells whether the platform has taken the mark. */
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

  /** Marks all that a section of the unread list holds, and takes it away. */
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
