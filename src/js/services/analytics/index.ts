export { AnalyticsService } from './AnalyticsService';
export { CrashAnalyticsService } from './CrashAnalyticsService';
export * from './events';
export { orLeftOut, reportFault } from './faults';
export { NavigationAnalyticsService } from './NavigationAnalyticsService';
