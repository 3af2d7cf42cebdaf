import type { IncomingMessage } from 'node:http';
import type { Context, MiddlewareHandler } from 'hono';
import type { ForcedAnswer, LoggedRequest } from '../control';
import type { ApiContext, ApiEnv } from './api';
import { plainRefusal } from './refusal';
import type { World } from './world';

/** The connection ends without an answer: `fetch` rejects, in a browser and in tests without a port. */
export class LostConnection extends TypeError {
  constructor() {
    super('Failed to fetch');
  }
}

/**
 * A browser silently repeats a request whose connection just closes, and may take any text for an answer. But a redirect
 * to something else than http fails in every browser, also behind another web server.
 */
const NOWHERE =
  'HTTP/1.1 302 Found\r\nLocation: about:lost\r\nContent-Length: 0\r\nConnection: close\r\n\r\n';

export function loseConnection(c: ApiContext): never {
  (c.env?.incoming as IncomingMessage | undefined)?.resume().socket.end(NOWHERE);
  throw new LostConnection();
}

const SECRETS = /^(password|client_secret|refresh_token|access_token)$/;

/** Longer bodies are not logged, since they would only fill the memory. */
const LONGEST_BODY = 200_000;

const readable = async (request: Request): Promise<unknown> => {
  const type = request.headers.get('content-type') ?? '';
  if (type.startsWith('multipart/')) return '(multipart)';
  const text = await request.text();
  if (!text) return undefined;
  if (text.length > LONGEST_BODY) return '(long)';
  try {
    const body = type.includes('urlencoded')
      ? Object.fromEntries(new URLSearchParams(text))
      : JSON.parse(text);
    if (body === null || typeof body !== 'object' || Array.isArray(body)) return body;
    return Object.fromEntries(Object.entries(body).filter(([key]) => !SECRETS.test(key)));
  } catch {
    return '(unreadable)';
  }
};

export const bearer = (c: Context) => /^Bearer (\S+)$/i.exec(c.req.header('authorization') ?? '')?.[1] ?? '';

const broken = () => new Response('<html>Bad gateway', { headers: { 'content-type': 'text/html' } });

const forced = async (answer: ForcedAnswer): Promise<Response> => {
  if (answer === 'broken') return broken();
  if (typeof answer === 'object' && 'status' in answer) return Response.json(answer.body, answer);
  const { status, body } = plainRefusal(answer as number);
  return Response.json(body, { status });
};

/** Middleware for all API routes. It logs requests and returns forced answers. */
export const gate =
  (world: World): MiddlewareHandler<ApiEnv> =>
  async (c, next) => {
    const { control } = world;
    const { pathname, searchParams } = new URL(c.req.url);
    const rule = control.find(c.req.method, pathname);
    // Before any `await`: else several requests at once would all use the last forced answer.
    if (rule) control.use(rule);
    if (rule?.answer === 'offline') loseConnection(c);
    const headers = Object.fromEntries(c.req.raw.headers);
    delete headers.authorization;
    const userId = world.tokens.userOf(bearer(c));
    // Without a user only the token endpoint reads a body, so no other body is logged.
    const isRead = userId !== null || !c.req.path.startsWith('/api');
    const entry: LoggedRequest = {
      method: c.req.method,
      path: pathname,
      query: Object.fromEntries(searchParams),
      body: isRead ? await readable(c.req.raw.clone()) : undefined,
      headers,
      userId,
    };
    control.write(entry);
    const answer = rule?.answer;
    const behind = typeof answer === 'object' && 'behind' in answer ? answer.behind : undefined;
    if (typeof answer === 'object' && 'delay' in answer) {
      await new Promise((done) => setTimeout(done, answer.delay));
    } else if (typeof answer === 'object' && 'until' in answer) {
      await answer.until;
    } else if (answer && answer !== 'lost' && !behind) {
      c.res = await forced(answer);
      entry.status = c.res.status;
      return c.res;
    }
    await next();
    entry.status = c.res.status;
    if (answer === 'lost') loseConnection(c);
    if (behind) c.res = behind === 'broken' ? broken() : new Response('Gateway Timeout', { status: behind });
  };
