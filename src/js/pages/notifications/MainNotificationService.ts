import { BottomTabDotIndicatorService, EBottomTabId } from '@/services/navigation';
import { api_endpoint, NetworkService } from '@/services/network';

/** The first page of unread notifications: the dot of their tab. */
export class MainNotificationService extends NetworkService {
  async init(): Promise<void> {
    const { data } = await this.fetch<{ data: { data: unknown[] } }>({
      url: `${api_endpoint}/notify`,
      params: {
        limit: 10,
        offset: 0,
        sort_direction: 'desc',
        filter: JSON.stringify({ read: 0, groups_alias: ['all'] }),
      },
    });
    BottomTabDotIndicatorService.setDotIndicator({
      tab: EBottomTabId.NOTIFICATION,
      visible: data.data.length > 0,
    });
  }
}

export const mainNotificationService = new MainNotificationService();
