import { journal } from './journal';

export { journal } from './journal';

export type CrashReportEntry =
  | { userId: string }
  | { attributes: Record<string, string> }
  | { breadcrumb: string }
  | { error: Error; domain: string };

const records = journal<CrashReportEntry>('crashReports');

/** What is known when the app fails: who used it, what happened before, and errors that did not stop it. */
export const crashReports = {
  records: records.entries,
  async setUserId(userId: string) {
    records.write({ userId });
  },
  async setAttributes(attributes: Record<string, string>) {
    records.write({ attributes });
  },
  log(breadcrumb: string) {
    records.write({ breadcrumb });
  },
  recordError(error: Error, domain: string) {
    records.write({ error, domain });
  },
};
