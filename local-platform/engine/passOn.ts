import type { Hono } from 'hono';
import type { ApiContext, ApiEnv } from './api';
import { loseConnection } from './gate';
import { Refusal } from './refusal';
import { linkedHosts, type PlatformSettings, REALM } from './settings';

/** Hop-by-hop headers, and those that the next request sets itself. */
const OWN = ['host', 'connection', 'content-length', 'accept-encoding', 'origin', 'referer', 'cookie'];

const ask = async (c: ApiContext, address: string) => {
  const request = c.req.raw;
  const headers = new Headers(request.headers);
  for (const name of OWN) headers.delete(name);
  const hasBody = request.method !== 'GET' && request.method !== 'HEAD';
  const reply = await fetch(address, {
    method: request.method,
    headers,
    body: hasBody ? await request.arrayBuffer() : undefined,
    redirect: 'manual',
    // Any reply made up here would be taken for the platform's own.
  }).catch(() => loseConnection(c));
  const back = new Headers(reply.headers);
  for (const name of ['content-encoding', 'content-length', 'transfer-encoding', 'set-cookie'])
    back.delete(name);
  // Under this address a foreign page or SVG would run beside the app's tokens.
  back.set('content-security-policy', 'sandbox');
  return new Response(reply.body, { status: reply.status, headers: back });
};

type Passage = [prefix: string, cut: number, host: string | undefined];

/** CORS blocks the browser from a real platform, so its requests are proxied from here. */
export const passOn = (app: Hono<ApiEnv>, settings: PlatformSettings & { baseUrl: string }) => {
  const hosts: Passage[] = [
    ['/api/storage/relations', 0, settings.popularRelationHost ?? settings.baseUrl],
    [REALM, REALM.length, settings.authUrl],
    ['/java', '/java'.length, settings.javaUrl],
    ['/api', 0, settings.baseUrl],
    ['/oauth', 0, settings.baseUrl],
    ...linkedHosts(settings).map(({ host, path }): Passage => [path, path.length, host]),
  ];
  for (const [prefix, cut, host] of hosts) {
    if (!host) continue;
    app.all(`${prefix}/*`, (c) => {
      const { pathname, search } = new URL(c.req.url);
      // Routes are matched decoded; what is left of an encoded prefix would become part of the host.
      if (!pathname.startsWith(prefix)) throw new Refusal(404);
      return ask(c, `${host.replace(/\/$/, '')}${pathname.slice(cut)}${search}`);
    });
  }
};
