import type { RowErrors } from '../controllers/AbstractFilterFormController';

/** A field's entry in a 422 answer: one message, several, or messages of single rows by their index. */
export type FieldErrorEntry =
  string | readonly string[] | Readonly<Record<string, string | readonly string[]>>;

/** The errors of fields, by external id. */
export type FieldErrors = Readonly<Record<string, FieldErrorEntry | null | undefined>>;

/** The first message of the field or of each row. `unknown` is used where there is none. */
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
