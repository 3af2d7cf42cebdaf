import type { FilterEntry } from '@/eav/model';
import type { LaravelDateRecord } from '@/utils/dates';

export const COMMUNICATIONS_APP_ALIAS = 'communications';

export enum ECommunicationsType {
  web_consulting = 6,
}

/** The options of the field "result_action". */
export enum ECommunicationsResultActionKeys {
  NO_CREATED_DOCUMENT = 1269,
  CREATED_NEW_DOCUMENT = 1270,
  CONNECT_TO_EXISTENCE = 1271,
}

export enum ECommunicationsFields {
  last_dialog_message_at = 'last_dialog_message_at',
  last_dialog_message = 'last_dialog_message',
  result_card = 'result_card',
  unread_message_count = 'unread_message_count',
  dialog_closed = 'dialog_closed',
  result_action = 'result_action',
}

const terms = (external_id: string, value: object): FilterEntry => ({
  external_id,
  structure_type: 'terms',
  invert: false,
  values: [value],
});

/** Conversations from the agency's sites that the signed-in user leads. */
export const MY_CHATS: readonly FilterEntry[] = [
  terms('type', { type: 'communication_type', id: ECommunicationsType.web_consulting }),
  terms('agent', { special: 'myself' }),
  terms(ECommunicationsFields.dialog_closed, { special: 'is_set' }),
];

/** A message of a chat in the platform's format. In a push it has only the author, the date and the text. */
export interface DialogMessageRecord {
  id?: number | string;
  author?: string | null;
  date?: LaravelDateRecord | null;
  text?: string | null;
  client?: unknown;
  /** The employee who wrote it. */
  user?: { id: number; title?: string | null } | null;
}
