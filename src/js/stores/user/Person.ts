import { LaravelDate, type LaravelDateRecord } from '@/utils/dates';

type Maybe<T> = T | null | undefined;

/** A person as the platform sends them. Any property may be missing. */
export interface PersonRecord {
  id?: Maybe<number>;
  fio?: Maybe<string>;
  fi?: Maybe<string>;
  title?: Maybe<string>;
  firstname?: Maybe<string>;
  secondname?: Maybe<string>;
  lastname?: Maybe<string>;
  fullname?: Maybe<string>;
  gender?: Maybe<string>;
  birthday?: Maybe<string>;
  address?: Maybe<string>;
  phone?: Maybe<string>;
  email?: Maybe<string>;
  created_at?: Maybe<LaravelDateRecord>;
  updated_at?: Maybe<LaravelDateRecord>;
}

export const readDate = (date: Maybe<LaravelDateRecord>) => (date ? new LaravelDate(date) : null);

export class Person {
  readonly id: number | null;
  readonly fio: string | null;
  title: string | null;
  readonly firstname: string | null;
  readonly secondname: string | null;
  readonly lastname: string | null;
  readonly fullname: string | null;
  readonly gender: string | null;
  readonly birthday: string | null;
  readonly address: string | null;
  readonly phone: string | null;
  readonly email: string | null;
  readonly created_at: LaravelDate | null;
  readonly updated_at: LaravelDate | null;
  /** The short name: last and first. */
  readonly fi: string;

  constructor(record: PersonRecord) {
    this.id = record.id || null;
    this.fio = record.fio || null;
    this.title = this.fio;
    this.firstname = record.firstname || null;
    this.secondname = record.secondname || null;
    this.lastname = record.lastname || null;
    this.fullname = record.fullname || null;
    this.gender = record.gender || null;
    this.birthday = record.birthday || null;
    this.address = record.address || null;
    this.phone = record.phone || null;
    this.email = record.email || null;
    this.created_at = readDate(record.created_at);
    this.updated_at = readDate(record.updated_at);
    this.fi = record.fi || `${this.lastname ?? ''}${this.firstname ? ` ${this.firstname}` : ''}`;
  }

  get fullName(): string | undefined {
    const { fio, fullname, firstname, secondname, lastname } = this;
    if (fio || fullname) return fio ?? fullname ?? undefined;
    return firstname ? [firstname, secondname, lastname].filter(Boolean).join(' ') : undefined;
  }
}
