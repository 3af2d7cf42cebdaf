export { AnalyticsService } from './AnalyticsService';
export { CrashAnalyticsService } from './CrashAnalyticsService';
export * from './events';
export { asRecord, orLeftOut, readEach, reportFault } from './faults';
export { NavigationAnalyticsService } from './NavigationAnalyticsService';
