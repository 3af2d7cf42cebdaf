import type { Settings } from '@/platform/device';

/** The default for unset hosts: the local machine. */
const LOCAL = 'http://localhost';

const trimmed = (address: string) => address.replace(/\/+$/, '');

/** Where the back-ends are and how this app presents itself to them. */
abstract class Environment {
  abstract readonly baseUrl: string;
  abstract readonly baseWebUrl: string;
  abstract readonly legacyAuthBaseUrl: string;
  /** Chooses the token endpoint and the form of every token request. */
  abstract readonly legacyAuth: boolean;
  abstract readonly logAnalytics: boolean;
  /** Shows the developer tools. */
  abstract readonly showZemlarbook: boolean;
  readonly authServiceBaseUrl: string;
  readonly javaBaseUrl: string;
  readonly popularRelationHost: string;
  /** A number in one environment, text in the other; token requests send it as it is. */
  readonly client_id: number | string | undefined;
  readonly client_secret: string | undefined;

  constructor({ baseUrl = LOCAL, ...settings }: Settings) {
    this.authServiceBaseUrl = trimmed(settings.authUrl ?? baseUrl);
    this.javaBaseUrl = trimmed(settings.javaUrl ?? baseUrl);
    this.popularRelationHost = trimmed(settings.popularRelationHost ?? baseUrl);
    this.client_id = settings.clientId;
    this.client_secret = settings.clientSecret;
  }
}

/** One address serves the API and, unless a setting names another, the web interface. */
export class EnvironmentProd extends Environment {
  readonly baseUrl: string;
  readonly baseWebUrl: string;
  readonly legacyAuthBaseUrl: string;
  /** The API itself signs people in, unless a setting names a realm. */
  readonly legacyAuth: boolean;
  readonly logAnalytics = true;
  readonly showZemlarbook = false;

  constructor(settings: Settings) {
    super(settings);
    this.baseUrl = trimmed(settings.baseUrl ?? LOCAL);
    this.baseWebUrl = trimmed(settings.webUrl ?? this.baseUrl);
    this.legacyAuthBaseUrl = `${this.baseUrl}/oauth`;
    this.legacyAuth = !settings.authUrl;
  }
}

/** One host serves the API and the web interface on two ports, which an address with a port of its own replaces. */
export class EnvironmentDev extends Environment {
  readonly url: string;
  readonly apiPort: string;
  readonly webPort: string;
  readonly baseUrl: string;
  readonly baseWebUrl: string;
  readonly legacyAuthBaseUrl: string;
  readonly legacyAuth = false;
  readonly logAnalytics = false;
  readonly showZemlarbook = true;

  constructor(settings: Settings) {
    super(settings);
    const api = new URL(settings.baseUrl ?? LOCAL);
    this.url = `${api.protocol}//${api.hostname}`;
    this.apiPort = api.port || '4443';
    this.webPort = (settings.webUrl && new URL(settings.webUrl).port) || api.port || '8083';
    this.baseUrl = `${this.url}:${this.apiPort}`;
    this.baseWebUrl = `${this.url}:${this.webPort}`;
    this.legacyAuthBaseUrl = `${this.url}:${this.apiPort}/oauth`;
  }
}
