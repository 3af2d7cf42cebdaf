import type { LaravelDate, LaravelDateRecord } from '@/utils/dates';
import { readDate } from './Person';

export interface UserRoleRecord {
  id: number;
  title: string;
  name: string;
  abilities?: unknown;
  level?: number;
  scope?: string;
  created_at?: LaravelDateRecord | null;
  updated_at?: LaravelDateRecord | null;
}

export class UserRole {
  readonly id: number;
  readonly title: string;
  readonly name: string;
  readonly abilities: unknown;
  readonly level?: number;
  readonly scope?: string;
  readonly created_at?: LaravelDate;
  readonly updated_at?: LaravelDate;

  constructor(record: UserRoleRecord) {
    this.id = record.id;
    this.title = record.title;
    this.name = record.name;
    this.abilities = record.abilities;
    this.level = record.level;
    this.scope = record.scope;
    this.created_at = readDate(record.created_at) ?? undefined;
    this.updated_at = readDate(record.updated_at) ?? undefined;
  }

  static isSameRole(one: UserRole, other: UserRole) {
    return one.name === other.name;
  }
}
