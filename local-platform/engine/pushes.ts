import type { Hono } from 'hono';
import type { ApiEnv } from './api';
import { Refusal } from './refusal';
import type { World } from './world';

export interface PushMessage {
  /** Absent in a data-only push. */
  notification?: { title: string; body: string };
  data: { tag?: string; payload?: string };
}

export const PUSH_STREAM = '/push-stream';

/** How long a message is kept for a device that is offline. In this time another tab can take over. */
const WAITING_TIME = 5000;

/** Simulates the push service. Devices have tokens, and their messages are kept while they are offline. */
export class Pushes {
  private listeners = new Map<string, (message: PushMessage) => void>();
  private waiting = new Map<string, { message: PushMessage; until: number }[]>();

  constructor(private world: Pick<World, 'deviceTokens' | 'userSettings' | 'askedAt'>) {}

  /** Sends a message to all devices of a user, unless the user has switched the topic off. */
  send(userId: number, write: () => PushMessage, topic?: string) {
    const topics = this.world.userSettings.get(userId)?.notification as Record<string, unknown> | undefined;
    if (topic && topics?.[topic] === false) return;
    for (const [token, device] of this.world.deviceTokens) {
      if (device.userId !== userId) continue;
      const message = this.world.askedAt(device.origin, write);
      const listener = this.listeners.get(token);
      if (listener) listener(message);
      else
        this.waiting.set(token, [...this.waitingFor(token), { message, until: Date.now() + WAITING_TIME }]);
    }
  }

  /** Returns a function that ends the listening. */
  listen(token: string, listener: (message: PushMessage) => void) {
    this.listeners.set(token, listener);
    for (const { message } of this.waitingFor(token)) listener(message);
    this.waiting.delete(token);
    return () => {
      if (this.listeners.get(token) === listener) this.listeners.delete(token);
    };
  }

  private waitingFor(token: string) {
    return (this.waiting.get(token) ?? []).filter(({ until }) => until > Date.now());
  }
}

/** Sends one message in each line while the page is open. Like a push service it needs only the token. */
export const pushStream = (app: Hono<ApiEnv>, { pushes }: World) =>
  app.get(PUSH_STREAM, (c) => {
    const token = c.req.header('device-token');
    if (!token) throw new Refusal(400);
    let stop = () => {};
    const lines = new ReadableStream<Uint8Array>({
      start(stream) {
        const write = (line: string) => stream.enqueue(new TextEncoder().encode(`${line}\n`));
        // The headers are sent with the first bytes, so an empty line comes first.
        write('');
        stop = pushes.listen(token, (message) => write(JSON.stringify(message)));
      },
      cancel: () => stop(),
    });
    return c.body(lines, 200, { 'content-type': 'application/x-ndjson', 'cache-control': 'no-store' });
  });
