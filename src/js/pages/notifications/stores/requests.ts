import type { SortDirection } from '@/eav/requests';
import { asRecord, readEach } from '@/services/answers';
import { api_endpoint, NetworkService } from '@/services/network';
import type { LaravelDateRecord } from '@/utils/dates';

/** A group by which the list can be filtered, with the number of its unread notifications. */
export interface NotificationGroupInfo {
  alias: string;
  title: string;
  count: number;
}

/** The record that notifications are about. */
export interface NotificationContext {
  id: number | string;
  facade_alias: string;
  facade_title?: string | null;
  /** The main record, if this one belongs to another. */
  data?: { primary_facade_alias?: string | null; primary_facade_id?: number | string } | null;
}

export interface NotificationRecord {
  id: number;
  /** May be HTML. */
  text?: string | null;
  type?: string;
  created_by?: 0 | { name?: string | null; image?: { link?: string | null } | null } | null;
  created_at: LaravelDateRecord;
  viewed_at?: unknown;
  data?: { message?: unknown } | null;
}

export interface NotificationGroupRecord {
  context: NotificationContext;
  notifications: NotificationRecord[];
}

export interface NotificationsQuery {
  /** The number of records, not of their notifications. */
  limit: number;
  offset: number;
  filter: { read?: 0; groups_alias: [string] };
  sort_direction?: SortDirection;
}

interface NotificationsReply {
  data: { data?: NotificationGroupRecord[] | null; groups?: NotificationGroupInfo[] | null };
}

const url = `${api_endpoint}/notify`;

export class NotificationsNetworkLayer extends NetworkService {
  async getNotifications(query: NotificationsQuery) {
    const { data } = await this.fetch<NotificationsReply>({ url, params: { ...query } });
    return { data: data.data ?? [], groups: readEach('A group of notifications', data.groups, asRecord) };
  }
}

/** Marks a record's notifications from a date on. Each call has its own request: none aborts another. */
export const markNotifications = (context: NotificationContext, created_from: string, isRead: boolean) =>
  new NetworkService().fetch({
    url,
    method: 'POST',
    body: {
      filter: { created_from, entity: { id: String(context.id), alias: context.facade_alias } },
      read: isRead ? 1 : 0,
    },
  });
