export { AnalyticEventStringBuilder } from './AnalyticEventStringBuilder';
export { AnalyticsEventBuilder } from './AnalyticsEventBuilder';
export { AnalyticsService, DEVELOPERS_IGNORE_USER_IDS } from './AnalyticsService';
export { CrashAnalyticsService } from './CrashAnalyticsService';
export * from './events';
export { orLeftOut, reportFault } from './faults';
export { NavigationAnalyticsService } from './NavigationAnalyticsService';
