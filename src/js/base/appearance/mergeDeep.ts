/*
 * Combines two style objects key by key, which is how states and sizes inherit from their
 * `default`. Neither argument is changed, but nested values found on one side only are shared with
 * the result.
 */
import { StyleSheet } from 'react-native';

type Entries = Record<string, unknown>;

const isRecord = (value: unknown): value is Entries =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Deep-merges `over` into `base`. An array of styles that meets an object is flattened first. */
export function mergeDeep<T extends object>(base: T | undefined, over: T | undefined): T {
  const merged: Entries = { ...(base as Entries | undefined) };
  // A key that is present in `over` with the value undefined still replaces the one below; only a
  // missing key keeps it.
  for (const [key, value] of Object.entries(over ?? {})) {
    const below = merged[key];
    if (isRecord(below) && isRecord(value)) merged[key] = mergeDeep(below, value);
    else if (isRecord(below) && Array.isArray(value)) merged[key] = StyleSheet.flatten([below, value]);
    else if (Array.isArray(below) && isRecord(value)) merged[key] = StyleSheet.flatten([below, value]);
    else merged[key] = value;
  }
  return merged as T;
}
