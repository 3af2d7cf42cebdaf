/** "0" is a digit, "9" an optional one, "…" repeats the last one. Outside the brackets stands fixed text. */
export const TEXT_INPUT_MASKS = {
  DATE: '[00].[00].[0000]',
  TIME: '[00]:[00]',
  PHONE: '([000])-[000]-[00]-[00]',
  PHONE_WITH_ELLIPTICAL_END: '([000]) [000] [00] [00…]',
} as const;
