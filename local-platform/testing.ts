import { createPlatform } from './createPlatform';

export const DAY_OF_TESTS = new Date('2024-03-05T09:00:00Z');

interface Reply {
  status: number;
  // The shape is what the tests are about.
  // biome-ignore lint/suspicious/noExplicitAny: every reply is another one
  body: any;
}

/** A new platform, and a function that sends requests to it as one of its users. */
export const aPlatform = (email?: string) => {
  const platform = createPlatform({ now: DAY_OF_TESTS });
  const askAs = (who?: string) => {
    const { token_type, access_token } = platform.signIn(who);
    return async (method: string, path: string, body?: unknown): Promise<Reply> => {
      const isForm = body instanceof FormData;
      const reply = await platform.request(`http://platform.test/api${path}`, {
        method,
        headers: { authorization: `${token_type} ${access_token}` },
        body: body === undefined ? undefined : isForm ? body : JSON.stringify(body),
      });
      const isJson = reply.headers.get('content-type')?.includes('json');
      return {
        status: reply.status,
        body: isJson ? await reply.json() : new Uint8Array(await reply.arrayBuffer()),
      };
    };
  };
  return { platform, ask: askAs(email), askAs };
};

export const valuesOf = (
  record: { fields: { external_id: string; values: unknown[] }[] },
  external_id: string,
) => record.fields.find((field) => field.external_id === external_id)?.values;
