export type CodeUpdateStatus =
  | 'checkingForUpdate'
  | 'downloadingPackage'
  | 'installingUpdate'
  | 'upToDate'
  | 'updateInstalled'
  | 'unknownError';

/** One simulated step of an update check, given in the page's settings. */
export interface CodeUpdateReport {
  status?: CodeUpdateStatus;
  /** How many bytes have come, while the package is loaded. */
  progress?: { receivedBytes: number; totalBytes: number };
  /** How many milliseconds pass before this report. */
  after?: number;
  /** The check ends as failed. */
  fails?: boolean;
}

/** What differs between installations. All of it is optional; hosts default to the page's own address. */
export interface Settings {
  environment?: 'production' | 'development';
  baseUrl?: string;
  webUrl?: string;
  /** An OpenID Connect realm, up to and without its "/token". */
  authUrl?: string;
  popularRelationHost?: string;
  javaUrl?: string;
  clientId?: number | string;
  clientSecret?: string;
  mapKey?: string;
  tilesUrl?: string;
  suggestionsUrl?: string;
  policyUrl?: string;
  /** The address from which a page receives push messages. Only the local platform has such a stream. */
  pushStreamUrl?: string;
  /** Hosts of the platform that a browser may not ask itself, each with the address that passes requests on to it. */
  passedOn?: Record<string, string>;
  /** The domain of the agency's own site with adverts; that of the user's company when absent. */
  siteDomain?: string;
  /** Platform ids of people whose actions no statistics should count. */
  analyticsIgnoreUserIds?: number[];
  /** What the browser's update check reports, since a page is always current. Absent: up to date. */
  codeUpdates?: CodeUpdateReport[];
}

export interface DeviceInfo {
  applicationId: string;
  version: string;
  buildNumber: string;
  system: 'android' | 'ios' | 'web';
}
