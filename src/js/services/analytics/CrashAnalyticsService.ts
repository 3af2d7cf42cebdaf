import { crashReports } from '@/platform/crashReports';

/** Adds the user, the latest events and non-fatal errors to crash reports. */
export class CrashAnalyticsService {
  static setUserId({ id }: { id: number }) {
    return crashReports.setUserId(String(id));
  }

  static setAttributes({ attributes }: { attributes: Record<string, string> }) {
    return crashReports.setAttributes(attributes);
  }

  static log({ str, domain }: { str: string; domain: string }) {
    crashReports.log(`DOMAIN: ${domain}\n${str}`);
  }

  static reportError({ error, domain }: { error: Error; domain: string }) {
    crashReports.recordError(error, domain);
  }
}
