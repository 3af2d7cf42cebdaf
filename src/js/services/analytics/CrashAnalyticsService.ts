import { crashReports } from '@/platform/crashReports';

/** What crash reports know of the user, of the way to a crash, and of errors that stopped nothing. */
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
