import { StyleSheet } from 'react-native';

type Entries = Record<string, unknown>;

const isRecord = (value: unknown): value is Entries =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Lays `over` on `base`, key by key at every depth. A list of styles that meets a record counts as one record. */
export function mergeDeep<T extends object>(base: T | undefined, over: T | undefined): T {
  const merged: Entries = { ...(base as Entries | undefined) };
  for (const [key, value] of Object.entries(over ?? {})) {
    const below = merged[key];
    if (isRecord(below) && isRecord(value)) merged[key] = mergeDeep(below, value);
    else if (isRecord(below) && Array.isArray(value)) merged[key] = StyleSheet.flatten([below, value]);
    else if (Array.isArray(below) && isRecord(value)) merged[key] = StyleSheet.flatten([below, value]);
    else merged[key] = value;
  }
  return merged as T;
}
