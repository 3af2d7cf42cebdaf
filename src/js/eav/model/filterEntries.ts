import type { FilterEntry } from './types';

/** The field holds one of these values. */
export const terms = (external_id: string, values: readonly unknown[], invert?: boolean): FilterEntry => ({
  external_id,
  structure_type: 'terms',
  values,
  ...(invert !== undefined && { invert }),
});

/** The field lies within these bounds. */
export const range = (external_id: string, bounds: unknown, invert?: boolean): FilterEntry => ({
  ...terms(external_id, [bounds], invert),
  structure_type: 'range',
});
