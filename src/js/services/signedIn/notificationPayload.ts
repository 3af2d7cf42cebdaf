import { asId } from '@/utils/numbers';

export type NotificationTarget =
  | { kind: 'record'; alias: string; id: number | string; notificationType?: string }
  | { kind: 'conference'; id?: number }
  | { kind: 'unknown' };

type Fields = Record<string, unknown>;

const fieldsOf = (value: unknown): Fields | undefined =>
  value !== null && typeof value === 'object' ? (value as Fields) : undefined;

const textOf = (value: unknown) => (typeof value === 'string' && value ? value : undefined);

function readRecord(payload: Fields, context: Fields): NotificationTarget {
  const owner = fieldsOf(context.data);
  // A comment or a change is shown on the record that it belongs to.
  const [alias, id] = owner?.primary_facade_alias
    ? [owner.primary_facade_alias, owner.primary_facade_id]
    : [context.facade_alias, context.id];
  if (!textOf(alias) || (typeof id !== 'number' && !textOf(id))) throw new Error('No record in the payload');
  return {
    kind: 'record',
    alias: alias as string,
    id: id as number | string,
    notificationType:
      textOf(fieldsOf(payload.notification)?.type) ??
      textOf(payload.notificationType) ??
      textOf(payload.notification_type),
  };
}

/** What a pressed notification is about; throws when it cannot be read. */
export function readNotification(data: { payload?: string } | undefined): NotificationTarget {
  const payload = fieldsOf(JSON.parse(data?.payload ?? ''));
  if (!payload) throw new Error('The payload holds no fields');
  const context = fieldsOf(payload.context);
  if (context) return readRecord(payload, context);
  if ('conference' in payload) {
    const ids = fieldsOf(payload.conference)?.id;
    if (!Array.isArray(ids)) throw new Error('No conference in the payload');
    const id: unknown = asId(ids[0]);
    return { kind: 'conference', id: typeof id === 'number' ? id : undefined };
  }
  return { kind: 'unknown' };
}
