import { action, makeObservable, observable } from 'mobx';
// Imported directly: the folder's index contains views, and these stores are loaded before any list is shown.
import { ObservableAttach } from '@/components/attachments/ObservableAttach';
import { User } from '@/stores/user';
import { LaravelDate } from '@/utils/dates';
import type { MessageRecord } from './records';

const READ = 'message__read';

/** The content of a message on the platform. */
export class MessageData {
  text: string;
  readonly file_ids: readonly number[];
  readonly files: readonly ObservableAttach[];
  readonly is_updated: boolean;

  constructor({ text, file_ids, files, is_updated }: MessageRecord['message']) {
    this.text = text || '';
    this.file_ids = file_ids ?? [];
    this.files = (files ?? []).map((uploadedAttach) => new ObservableAttach({ uploadedAttach }));
    this.is_updated = is_updated ?? false;
    makeObservable(this, { text: observable, setText: action });
  }

  setText(text: string) {
    this.text = text;
  }
}

/** A message that the platform holds. */
export class Message {
  readonly id: number;
  readonly action: unknown;
  readonly author: User;
  readonly message: MessageData;
  readonly created_at: LaravelDate;
  readonly updated_at: LaravelDate | null;
  status: string;
  isEdit: boolean;

  constructor(record: MessageRecord) {
    this.id = record.id;
    this.action = record.action;
    this.author = new User(record.author ?? { fio: 'Платформа' });
    this.message = new MessageData(record.message);
    this.created_at = new LaravelDate(record.created_at);
    this.updated_at = record.updated_at ? new LaravelDate(record.updated_at) : null;
    this.status = record.status ?? '';
    this.isEdit = this.message.is_updated;
    makeObservable(this, { isEdit: observable, setIsEdit: action });
  }

  setIsEdit(isEdit: boolean) {
    this.isEdit = isEdit;
  }

  readMessage() {
    this.status = READ;
  }

  isRead() {
    return this.status === READ;
  }
}

export interface LocalMessageInputs {
  text: string;
  attachments?: readonly ObservableAttach[];
}

/** A message as the user wrote it. */
export class LocalMessage {
  text: string;
  readonly attachments: readonly ObservableAttach[] | undefined;

  constructor({ text, attachments }: LocalMessageInputs) {
    this.text = text;
    this.attachments = attachments;
    makeObservable(this, { text: observable, setText: action });
  }

  setText(text: string) {
    this.text = text;
  }
}
