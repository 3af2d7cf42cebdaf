import type { Account } from '../../samples/accounts';
import type { Field } from '../template';
import type { World } from '../world';

/** A value that a field does not take; its message stands under the field. */
export class Wrong extends Error {}

/** Who asks with a filter: "myself" and "today" mean something else for each. */
export interface Asking {
  world: World;
  user: Account;
}

/** All that the platform can do with the values of one type. `Kept` is how it remembers one of them. */
export interface FieldType<Kept> {
  /** As a request sends it. */
  keep(sent: unknown, field: Field, world: World): Kept;
  /** As sample data writes it: short. */
  sample(plain: unknown, field: Field, world: World): Kept;
  /** As a record carries it. */
  show(kept: Kept, field: Field, world: World): unknown;
  /** Whether it is one of those that a filter's value asks for; absent for types without a filter. */
  meets?(kept: Kept, wanted: unknown, field: Field, asking: Asking): boolean;
  /** Whether a filter's value leaves every record in, those without a value too. */
  asksNothing?(wanted: unknown): boolean;
  /** What lists are sorted by. */
  order?(kept: Kept, field: Field, world: World): number | string;
  /** What a search by text reads. */
  text?(kept: Kept, field: Field, world: World): string;
}

export const record = (value: unknown): Record<string, unknown> => {
  if (value === null || typeof value !== 'object' || Array.isArray(value))
    throw new Wrong('Неверный формат значения.');
  return value as Record<string, unknown>;
};

/** The sides of a range filter; a bare value is both of them. */
export const range = (wanted: unknown): { from?: unknown; to?: unknown } =>
  wanted !== null && typeof wanted === 'object' ? wanted : { from: wanted, to: wanted };
