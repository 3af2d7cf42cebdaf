/** A rule for a field. Returns the error message, if there is an error. */
export type Rule = (value: string) => string | undefined;

export const required =
  (message: string): Rule =>
  (value) =>
    value ? undefined : message;

/** Spaces around the address are allowed, since autofill adds them. They are removed before it is sent. */
export const email =
  (message: string): Rule =>
  (value) =>
    !value || /^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/.test(value.trim()) ? undefined : message;
