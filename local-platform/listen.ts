import type { AddressInfo } from 'node:net';
import { createAdaptorServer } from '@hono/node-server';
import { createPlatform, type Inside, type PlatformOptions } from './createPlatform';

export interface RunningPlatform extends Inside {
  url: string;
  port: number;
  close(): Promise<void>;
}

/** Against DNS rebinding: a foreign site could point its own name at this machine and share the app's origin. */
const isLoopback = (host: string | null) => /^(localhost|127\.0\.0\.1|\[::1\])(:\d+)?$/i.test(host ?? '');

/** Serves a platform on this machine alone, on a free port unless one is named. */
export const listen = async (options: PlatformOptions & { port?: number }): Promise<RunningPlatform> => {
  const platform = createPlatform(options);
  const server = createAdaptorServer({
    fetch: (request, bindings) =>
      isLoopback(request.headers.get('host'))
        ? platform.fetch(request, bindings)
        : new Response('Misdirected Request', { status: 421 }),
  });
  await new Promise<void>((ready, failed) => {
    server.once('error', failed);
    server.listen(options.port ?? 0, '127.0.0.1', ready);
  });
  const { port } = server.address() as AddressInfo;
  return {
    url: `http://127.0.0.1:${port}`,
    port,
    control: platform.control,
    accounts: platform.accounts,
    signIn: platform.signIn,
    clientWrites: platform.clientWrites,
    close: () =>
      new Promise((closed) => {
        server.close(() => closed());
        if ('closeAllConnections' in server) server.closeAllConnections();
      }),
  };
};
