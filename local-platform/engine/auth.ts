import { Hono } from 'hono';
import { ACCOUNTS } from '../samples/accounts';
import { CLIENTS } from '../samples/clients';
import type { ApiEnv } from './api';
import { Refusal } from './refusal';
import type { World } from './world';

const refused = (error: string, message: string, status: number) =>
  new Refusal(status, { message, error, error_description: message });

/**
 * The token endpoint. The API's reads JSON with a numeric client id, the realm's a form with a client name.
 */
export const tokenEndpoint = (world: World, form: boolean) => {
  const app = new Hono<ApiEnv>();
  const client = CLIENTS[form ? 'development' : 'production'];

  app.post('/token', async (c) => {
    const expected = form ? 'application/x-www-form-urlencoded' : 'application/json';
    if (!c.req.header('content-type')?.startsWith(expected)) throw new Refusal(415);
    const text = await c.req.text();
    let grant: Record<string, unknown>;
    try {
      grant = form ? Object.fromEntries(new URLSearchParams(text)) : JSON.parse(text);
    } catch {
      throw new Refusal(400);
    }
    if (grant === null) throw new Refusal(422);
    if (grant.client_id !== client.clientId || grant.client_secret !== client.clientSecret) {
      throw refused('invalid_client', 'Client authentication failed', 401);
    }
    if (grant.grant_type === 'refresh_token') {
      const tokens = world.tokens.refresh(String(grant.refresh_token));
      if (!tokens) throw refused('invalid_grant', 'The refresh token is invalid.', form ? 400 : 401);
      return c.json(tokens);
    }
    if (grant.grant_type === 'password') {
      const email = String(grant.username).toLowerCase();
      // The address with which the samples begin goes on working after a change in the profile.
      const named = [...ACCOUNTS, ...world.accounts].find((one) => one.email.toLowerCase() === email);
      const account = named && world.account(named.id);
      if (!account || account.password !== grant.password)
        throw refused('invalid_grant', 'The user credentials were incorrect.', form ? 401 : 400);
      return c.json(world.tokens.give(account.id));
    }
    throw refused('unsupported_grant_type', 'The authorization grant type is not supported.', 400);
  });
  return app;
};
