import type { InitData } from '@/eav/model';

type Settings = NonNullable<InitData['settings']>;

/** The user's list settings as the platform stores them, or a filter from the page that opens the list. */
export type SavedFilter = NonNullable<Settings['current_filter']>;

/** The saved data of one field. */
export interface SavedField {
  values: readonly unknown[];
  viewState: unknown;
}

export function savedField(filter: SavedFilter | null | undefined, external_id: string): SavedField {
  const values = filter?.value?.find((entry) => entry.external_id === external_id)?.values;
  return { values: Array.isArray(values) ? values : [], viewState: filter?.view_state?.[external_id] };
}

/** Reads the properties of an untrusted value. */
export const membersOf = (value: unknown): Record<string, unknown> =>
  typeof value === 'object' && value !== null ? (value as Record<string, unknown>) : {};
