import { CrashAnalyticsService } from './CrashAnalyticsService';

/** Reports a mistake that the app has survived. `what` names fields and applications, never a record's values. */
export function reportFault(what: string, cause?: unknown) {
  const error = new Error(cause instanceof Error ? `${what}: ${cause.message}` : what, { cause });
  CrashAnalyticsService.reportError({ error, domain: 'Fault' });
}

/** Contains a failure: a piece that throws is left out and reported. */
export function orLeftOut<T>(what: string, make: () => T): T | undefined {
  try {
    return make();
  } catch (error) {
    reportFault(`${what} is left out`, error);
    return undefined;
  }
}

/** Reads a list item by item. One that cannot be read is left out and reported; what is no list is an empty one. */
export function readEach<Raw, T>(
  what: string,
  list: readonly Raw[] | null | undefined,
  read: (item: Raw) => T,
): T[] {
  if (!Array.isArray(list)) return [];
  return list.map((item) => orLeftOut(what, () => read(item))).filter((item) => item !== undefined);
}

/** For `readEach`, where the records of a list are used as they came. */
export function asRecord<Raw>(item: Raw): Raw {
  if (item === null || typeof item !== 'object') throw new Error('it is no record');
  return item;
}
