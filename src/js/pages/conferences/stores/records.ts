import type { UploadedAttach } from '@/components/attachments';
import type { UserRecord } from '@/stores/user';
import type { LaravelDateRecord } from '@/utils/dates';

export interface MessageRecord {
  id: number;
  action?: unknown;
  /** Absent in messages that the platform itself writes. */
  author?: UserRecord | null;
  message: {
    /** May contain HTML tags. */
    text?: string | null;
    file_ids?: number[] | null;
    files?: UploadedAttach[] | null;
    is_updated?: boolean | null;
  };
  status?: string | null;
  created_at: LaravelDateRecord;
  updated_at?: LaravelDateRecord | null;
}

export type ConferenceType = 'dialog' | 'group';

export interface ConferenceRecord {
  /** The user's id, for a person found by a search. */
  id: number;
  title?: string | null;
  type?: ConferenceType | null;
  /** "user" for a person found by a search, with whom there is no dialog yet. */
  model_type?: string;
  is_system?: boolean;
  readonly?: boolean;
  author?: UserRecord | null;
  members?: UserRecord[] | null;
  /** The unit of the agency that a system chat belongs to. */
  owner?: { alias?: string } | null;
  excerpt?: string | null;
  excerpt_updated_at?: LaravelDateRecord | null;
  unread_count?: number | null;
  total_count?: number | null;
  created_at?: LaravelDateRecord | null;
  text?: string | null;
  avatar?: unknown;
  /** The newest first. */
  messages?: MessageRecord[] | null;
}

/** An earlier text of an edited message. */
export interface HistoryMessageData {
  text?: string | null;
  created_at: LaravelDateRecord;
}
