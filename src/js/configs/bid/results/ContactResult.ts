import { dayjs, LaravelDate, type LaravelDateRecord, MomentFormats } from '@/utils/dates';

/** A result of a contact as the platform sends it. */
export interface ContactResultRecord {
  id: number;
  /** By default a text. */
  type?: 'text' | 'audio' | '' | null;
  author: unknown;
  /** The text of the result; for a call, the URL of its recording. */
  result: string;
  date_next_contact?: LaravelDateRecord | null;
  created_at?: LaravelDateRecord | null;
  updated_at?: LaravelDateRecord | null;
}

const dateOf = (date: LaravelDateRecord | null | undefined) => (date ? new LaravelDate(date) : null);

/** A random whole number from `min` on; `span` is the number of possible values. */
export const getRandomInt = (min: number, span: number) => min + Math.floor(Math.random() * span);

/** The result of a contact with a client. */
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

  /** Creates the result that was just sent. It is shown until the results are loaded again. */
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
