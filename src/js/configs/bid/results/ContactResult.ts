import { dayjs, LaravelDate, type LaravelDateRecord, MomentFormats } from '@/utils/dates';

/** A result of a contact as the platform sends it. */
export interface ContactResultRecord {
  id: number;
  /** Text unless given. */
  type?: 'text' | 'audio' | '' | null;
  author: unknown;
  /** The text of the result; for a call, the URL of its recording. */
  result: string;
  date_next_contact?: LaravelDateRecord | null;
  created_at?: LaravelDateRecord | null;
  updated_at?: LaravelDateRecord | null;
}

const dateOf = (date: LaravelDateRecord | null | undefined) => (date ? new LaravelDate(date) : null);

/** A whole number from `min` on; the second number counts the possible ones. */
export const getRandomInt = (min: number, span: number) => min + Math.floor(Math.random() * span);

/** How a contact with a client went. */
export class ContactResult {
  readonly id: number;
  readonly type: 'text' | 'audio';
  readonly author: unknown;
  readonly result: string;
  readonly date_next_contact: LaravelDate | null;
  readonly created_at: LaravelDate | null;
  readonly updated_at: LaravelDate | null;

  constructor(record: ContactResultRecord) {
    this.id = record.id;
    this.type = record.type || 'text';
    this.author = record.author;
    this.result = record.result;
    this.date_next_contact = dateOf(record.date_next_contact);
    this.created_at = dateOf(record.created_at);
    this.updated_at = dateOf(record.updated_at);
  }

  /** What was just sent, until the platform is asked again. */
  static fromTextAndTime({ text, time }: { text: string; time: string }) {
    const now = { date: dayjs().format(MomentFormats.ISO), timezone: '' };
    return new ContactResult({
      id: getRandomInt(0, 2000),
      author: {},
      result: text,
      date_next_contact: { date: time, timezone: '' },
      created_at: now,
      updated_at: now,
    });
  }
}
