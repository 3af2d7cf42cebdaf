import type { Context, Hono } from 'hono';
import { CLIENTS, type EnvironmentName } from '../samples/clients';
import type { ApiEnv } from './api';

/** What the app is told when it starts. With `baseUrl` a real platform answers in place of the samples. */
export interface PlatformSettings {
  baseUrl?: string;
  webUrl?: string;
  authUrl?: string;
  popularRelationHost?: string;
  javaUrl?: string;
  clientId?: number | string;
  clientSecret?: string;
  mapKey?: string;
  tilesUrl?: string;
  suggestionsUrl?: string;
  policyUrl?: string;
}

export const REALM = '/realms/agency/protocol/openid-connect';

/**
 * `/settings.js`: the browser may only ask the address that it got the app from, so every host in it is this one, a
 * real platform's too.
 */
export const settingsScript = (
  app: Hono<ApiEnv>,
  environment: EnvironmentName,
  settings: PlatformSettings,
) => {
  app.get('/settings.js', (c: Context) => {
    const { origin } = new URL(c.req.url);
    const record = {
      ...CLIENTS[environment],
      tilesUrl: `${origin}/tiles/{z}/{x}/{y}.svg`,
      suggestionsUrl: `${origin}/suggestions`,
      policyUrl: `${origin}/policy`,
      webUrl: settings.baseUrl ?? origin,
      ...settings,
      environment,
      baseUrl: origin,
      authUrl: `${origin}${REALM}`,
      popularRelationHost: origin,
      javaUrl: settings.javaUrl ? `${origin}/java` : origin,
    };
    return c.body(`window.__SETTINGS__ = ${JSON.stringify(record)};\n`, 200, {
      'content-type': 'text/javascript; charset=utf-8',
      'cache-control': 'no-store',
    });
  });
};
