import type { Hono } from 'hono';
import type { ApiEnv } from './api';
import { type PlatformSettings, REALM } from './settings';

/** Headers that belong to one connection, or that the next one makes itself. */
const OWN = ['host', 'connection', 'content-length', 'accept-encoding', 'origin', 'referer', 'cookie'];

const ask = async (request: Request, address: string) => {
  const headers = new Headers(request.headers);
  for (const name of OWN) headers.delete(name);
  const hasBody = request.method !== 'GET' && request.method !== 'HEAD';
  const reply = await fetch(address, {
    method: request.method,
    headers,
    body: hasBody ? await request.arrayBuffer() : undefined,
    redirect: 'manual',
  });
  const back = new Headers(reply.headers);
  for (const name of ['content-encoding', 'content-length', 'transfer-encoding', 'set-cookie'])
    back.delete(name);
  return new Response(reply.body, { status: reply.status, headers: back });
};

/** A browser may not ask a host that does not allow it, so a real platform is asked from here. */
export const passOn = (app: Hono<ApiEnv>, settings: PlatformSettings & { baseUrl: string }) => {
  const hosts: [prefix: string, cut: number, host: string | undefined][] = [
    ['/api/storage/relations', 0, settings.popularRelationHost ?? settings.baseUrl],
    [REALM, REALM.length, settings.authUrl],
    ['/java', '/java'.length, settings.javaUrl],
    ['/api', 0, settings.baseUrl],
    ['/oauth', 0, settings.baseUrl],
  ];
  for (const [prefix, cut, host] of hosts) {
    if (!host) continue;
    app.all(`${prefix}/*`, (c) => {
      const { pathname, search } = new URL(c.req.url);
      return ask(c.req.raw, `${host.replace(/\/$/, '')}${pathname.slice(cut)}${search}`);
    });
  }
};
