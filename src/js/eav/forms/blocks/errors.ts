import type { RowErrors } from '../controllers/AbstractFilterFormController';

/** What a 422 reply says of one field: a message, several, or those of single rows by position. */
export type FieldErrorEntry =
  string | readonly string[] | Readonly<Record<string, string | readonly string[]>>;

/** The errors of fields, by external id. */
export type FieldErrors = Readonly<Record<string, FieldErrorEntry | null | undefined>>;

/** The first message of each, in the form in which a controller takes it; `unknown` stands in for none. */
export function readFieldError(
  entry: FieldErrorEntry,
  multiple: boolean,
  unknown = 'error',
): string | RowErrors {
  const firstOf = (messages: string | readonly string[]) =>
    typeof messages === 'string' ? messages : (messages[0] ?? unknown);
  if (typeof entry === 'string') return entry;
  if (Array.isArray(entry)) return multiple ? { 0: firstOf(entry) } : firstOf(entry);
  const rows = entry as Exclude<FieldErrorEntry, string | readonly string[]>;
  return Object.fromEntries(Object.entries(rows).map(([row, messages]) => [row, firstOf(messages)]));
}
