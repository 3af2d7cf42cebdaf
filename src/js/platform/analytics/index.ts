import { journal } from '../crashReports';

export type AnalyticsParams = Record<string, string | undefined>;

export type AnalyticsEntry =
  | { userId: string }
  | { property: string; value: string }
  | { event: string; params?: AnalyticsParams }
  | { screen: string };

const records = journal<AnalyticsEntry>('analytics');

/** Records who uses the app, and for what. */
export const analytics = {
  records: records.entries,
  setUserId(userId: string) {
    records.write({ userId });
  },
  setUserProperty(property: string, value: string) {
    records.write({ property, value });
  },
  logEvent(event: string, params?: AnalyticsParams) {
    if (!event) throw new Error('An event needs a name');
    records.write({ event, params });
  },
  logScreenView(screen: string) {
    records.write({ screen });
  },
};
