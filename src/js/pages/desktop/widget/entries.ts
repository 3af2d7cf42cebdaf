import type { FilterEntry } from '@/eav/model';
import type { useEavNavigation } from '@/eav/navigation';

/** Opens an application's list from the desktop. */
export type ToEavList = ReturnType<typeof useEavNavigation>['toEavList'];

export const terms = (external_id: string, values: unknown[]): FilterEntry => ({
  external_id,
  structure_type: 'terms',
  values,
});

export const range = (external_id: string, value: unknown): FilterEntry => ({
  external_id,
  structure_type: 'range',
  values: [value],
});
