/** A rule of a form's field: gives the message of what is wrong. */
export type Rule = (value: string) => string | undefined;

export const required =
  (message: string): Rule =>
  (value) =>
    value ? undefined : message;

/** Spaces around the address are cut off before it is sent: autofill adds them. */
export const email =
  (message: string): Rule =>
  (value) =>
    !value || /^[^\s@]+@[^\s@.]+(\.[^\s@.]+)+$/.test(value.trim()) ? undefined : message;
