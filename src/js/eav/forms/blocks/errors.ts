import type { RowErrors } from '../controllers/AbstractFilterFormController';

/** What a 422 reply says of one field: a message, several, or those of single rows by position. */
export type FieldErrorEntry =
  string | readonly string[] | Readonly<Record<string, string | readonly string[]>>;

/** By external id. */
export type FieldErrors = Readonly<Record<string, FieldErrorEntry | null | undefined>>;

const firstOf = (entry: string | readonly string[]) =>
  typeof entry === 'string' ? entry : (entry[0] ?? 'error');

/** The first message of each, in the form in which a controller takes it. */
export function readFieldError(entry: FieldErrorEntry, multiple: boolean): string | RowErrors {
  if (typeof entry === 'string') return entry;
  if (Array.isArray(entry)) return multiple ? { 0: firstOf(entry) } : firstOf(entry);
  const rows = entry as Exclude<FieldErrorEntry, string | readonly string[]>;
  return Object.fromEntries(Object.entries(rows).map(([row, messages]) => [row, firstOf(messages)]));
}
