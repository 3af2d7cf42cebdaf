import { action, makeObservable, observable } from 'mobx';
import { readEach } from '@/services/answers';
import { LaravelDate } from '@/utils/dates';
import type { NotificationContext, NotificationGroupRecord, NotificationRecord } from './requests';

export enum ENotificationCreatedBySpecialValue {
  platform = 0,
}

export class UserNotification {
  readonly createdAt: LaravelDate;
  isRead: boolean;

  constructor(readonly record: NotificationRecord) {
    this.createdAt = new LaravelDate(record.created_at);
    this.isRead = record.viewed_at !== null;
    makeObservable(this, { isRead: observable, setRead: action });
  }

  get time() {
    return this.createdAt.momentDate.valueOf();
  }

  setRead(isRead: boolean) {
    this.isRead = isRead;
  }
}

/** The notifications about one record. */
export interface NotificationSection {
  /** The key of the record, so that it stays the same after a refresh. */
  key: string;
  context: NotificationContext;
  /** The record that a press opens: the main one, if there is one. */
  target: { alias: string; id: number | string };
  title: string;
  data: readonly [UserNotification, ...UserNotification[]];
}

function toSection({ context, notifications }: NotificationGroupRecord): NotificationSection | undefined {
  const [first, ...others] = readEach(
    'A notification',
    notifications,
    (record) => new UserNotification(record),
  );
  const { primary_facade_alias: alias, primary_facade_id: id = context.id } = context.data ?? {};
  return (
    first && {
      key: `${context.facade_alias}/${context.id}`,
      context,
      target: alias ? { alias, id } : { alias: context.facade_alias, id: context.id },
      title: context.facade_title ?? '',
      data: [first, ...others],
    }
  );
}

export const formatNotificationGroupToSection = (groups: readonly NotificationGroupRecord[]) =>
  readEach('The notifications of a record', groups, toSection) as NotificationSection[];
