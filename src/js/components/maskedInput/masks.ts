/** "0" takes a digit, "9" one that may be missing, "…" repeats the last slot; what stands outside brackets is written as it is. */
export const TEXT_INPUT_MASKS = {
  DATE: '[00].[00].[0000]',
  TIME: '[00]:[00]',
  PHONE: '([000])-[000]-[00]-[00]',
  PHONE_WITH_ELLIPTICAL_END: '([000]) [000] [00] [00…]',
} as const;
