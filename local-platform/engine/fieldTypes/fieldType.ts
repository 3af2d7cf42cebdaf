import type { Account } from '../../samples/accounts';
import type { Field } from '../template';
import type { World } from '../world';

/** An invalid value for a field. Its message is shown below the field. */
export class Wrong extends Error {}

/** The context of a filter: "myself" and "today" depend on the user. */
export interface Asking {
  world: World;
  user: Account;
}

/** The context of a change. Users must not add anything that they cannot see. */
export interface Keeping extends Asking {
  /** The present values of the field. */
  before: readonly unknown[];
}

/**
 * The file with this id, if the user may put it into a field: it must already be there, or belong to the
 * user. It is not enough to see a photo elsewhere, because a user who edits a record can rotate its photos.
 */
export const fileFor = ({ world, user }: Keeping, id: number, isThere: boolean) => {
  const file = world.files.get(id);
  return isThere || file?.userId === user.id ? file : undefined;
};

/** All operations on the values of one field type. `Kept` is the stored form of a value. */
export interface FieldType<Kept> {
  /** Parses a value from a request. */
  keep(sent: unknown, field: Field, keeping: Keeping): Kept;
  /** Effects of a value besides being stored. Called when nothing in the request was refused. */
  accept?(kept: Kept, world: World): void;
  /** Parses the short form used in sample data. */
  sample(plain: unknown, field: Field, world: World): Kept;
  /** Serialises a value for a record. */
  show(kept: Kept, field: Field, world: World): unknown;
  /** Whether the value fits a filter. Absent for types without a filter. */
  meets?(kept: Kept, wanted: unknown, field: Field, asking: Asking): boolean;
  /** Whether a filter's value finds all records, even those without a value. */
  asksNothing?(wanted: unknown): boolean;
  /** The id of the file in a value. */
  fileOf?(kept: Kept): number | undefined;
  /** The value by which lists are sorted. */
  order?(kept: Kept, field: Field, world: World): number | string;
  /** The text of a value, for titles and searches. */
  text?(kept: Kept, field: Field, world: World): string;
}

export const record = (value: unknown): Record<string, unknown> => {
  if (value === null || typeof value !== 'object' || Array.isArray(value))
    throw new Wrong('Неверный формат значения.');
  return value as Record<string, unknown>;
};

/** Both ends of a range filter. A single value stands for both. */
export const range = (wanted: unknown): { from?: unknown; to?: unknown } =>
  wanted !== null && typeof wanted === 'object' ? wanted : { from: wanted, to: wanted };
