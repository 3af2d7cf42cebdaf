import type { Account } from '../../samples/accounts';
import type { Field } from '../template';
import type { World } from '../world';

/** A value that a field does not take; its message stands under the field. */
export class Wrong extends Error {}

/** The context of a filter: "myself" and "today" depend on the user. */
export interface Asking {
  world: World;
  user: Account;
}

/** The context of a change: nobody may bring in what they do not see. */
export interface Keeping extends Asking {
  /** What the field holds already. */
  before: readonly unknown[];
}

/**
 * The file of this number, if it may stand in a field: one that stands there already, or the user's own. Whoever
 * changes a record may turn its photos, so to see a photo elsewhere is not enough.
 */
export const fileFor = ({ world, user }: Keeping, id: number, isThere: boolean) => {
  const file = world.files.get(id);
  return isThere || file?.userId === user.id ? file : undefined;
};

/** All operations on the values of one field type. `Kept` is the stored form of a value. */
export interface FieldType<Kept> {
  /** Parses a value from a request. */
  keep(sent: unknown, field: Field, keeping: Keeping): Kept;
  /** What a value does beside being kept, once nothing in its request was refused. */
  accept?(kept: Kept, world: World): void;
  /** Parses the short form used in sample data. */
  sample(plain: unknown, field: Field, world: World): Kept;
  /** Serialises a value for a record. */
  show(kept: Kept, field: Field, world: World): unknown;
  /** Whether it is one of those that a filter's value asks for; absent for types without a filter. */
  meets?(kept: Kept, wanted: unknown, field: Field, asking: Asking): boolean;
  /** Whether a filter's value leaves every record in, those without a value too. */
  asksNothing?(wanted: unknown): boolean;
  /** The file that a value shows. */
  fileOf?(kept: Kept): number | undefined;
  /** The part of a value that lists are sorted by. */
  order?(kept: Kept, field: Field, world: World): number | string;
  /** The text of a value that a search by text reads. */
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
