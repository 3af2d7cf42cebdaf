import { CrashAnalyticsService } from './CrashAnalyticsService';

/** Reports a mistake that the app has survived. `what` names fields and applications, never a record's values. */
export function reportFault(what: string, cause?: unknown) {
  const error = new Error(cause instanceof Error ? `${what}: ${cause.message}` : what, { cause });
  CrashAnalyticsService.reportError({ error, domain: 'Fault' });
}

/** Runs `make`. An error is reported, and the result left out. */
export function orLeftOut<T>(what: string, make: () => T): T | undefined {
  try {
    return make();
  } catch (error) {
    reportFault(`${what} is left out`, error);
    return undefined;
  }
}
