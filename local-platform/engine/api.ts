import type { Context, Hono } from 'hono';
import type { Account } from '../samples/accounts';
import { invalid, Refusal } from './refusal';
import type { World } from './world';

export interface ApiEnv {
  Bindings: { incoming?: unknown; outgoing?: unknown };
  Variables: { user: Account };
}
export type Api = Hono<ApiEnv>;
export type ApiContext = Context<ApiEnv>;

/** The function that each file in `routes/` exports. It adds the file's answers below `/api`. */
export type Routes = (api: Api, world: World) => void;

export const routes = (add: Routes) => add;

/** The query's `offset` and `limit`. `usual` is the default limit. */
export const paging = (c: ApiContext, usual: number) => ({
  offset: Number(c.req.query('offset') ?? 0),
  limit: Number(c.req.query('limit') ?? usual),
});

export const pageOf = <T>(list: readonly T[], { offset, limit }: ReturnType<typeof paging>) =>
  list.slice(offset, offset + limit);

/** The greatest depth of a body. A deeper one could be stored, but not serialised again. */
const MOST_LEVELS = 50;

const isDeeper = (value: unknown, levels: number): boolean =>
  typeof value === 'object' &&
  value !== null &&
  (levels === 0 || Object.values(value).some((one) => isDeeper(one, levels - 1)));

/** The request's JSON body. An invalid one is refused as by the real platform. */
export const jsonBody = async <T = Record<string, unknown>>(c: ApiContext): Promise<T> => {
  const text = await c.req.text();
  if (!text) return {} as T;
  let body: unknown;
  try {
    body = JSON.parse(text);
  } catch {
    throw new Refusal(400);
  }
  if (typeof body !== 'object' || body === null) throw invalid({ body: ['Ожидается объект.'] });
  if (isDeeper(body, MOST_LEVELS)) throw invalid({ body: ['Слишком много уровней вложенности.'] });
  return body as T;
};
