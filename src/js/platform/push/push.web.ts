/*
 * Receives pushes in a browser page. `token()` chooses the address and, where a stream URL is set,
 * opens the stream that raises 'push-message', so no stream runs until it is called. Both
 * subscriptions listen to that one event and divide it by whether the app is active when the
 * message arrives.
 */
import { appState } from '../appState';
import { settings } from '../device';
import { openTextStore } from '../keyValue';
import { onChannelEvent, pushChannel } from './channel';
import { openStream } from './stream';
import type { Push, PushMessage } from './types';

const onArrival = (inForeground: boolean, listener: (message: PushMessage) => void) =>
  onChannelEvent<PushMessage>('push-message', (message) => {
    if ((appState.current === 'active') === inForeground) listener(message);
  });

let stream: ReturnType<typeof openStream> | undefined;

const device = openTextStore('PUSH_DEVICE');
const TOKEN = 'token';

/** The token that all tabs of the browser share. */
function sharedToken() {
  const token = device.get(TOKEN) ?? crypto.randomUUID();
  device.set(TOKEN, token);
  return token;
}

export const push: Push = {
  async token() {
    const { pushStreamUrl } = settings;
    // The channel's own token wins. With neither that token nor a stream URL the result is null,
    // and nothing is stored.
    const token = pushChannel().token ?? (pushStreamUrl ? sharedToken() : null);
    // The token has changed if another tab has deleted the old one.
    if (pushStreamUrl && token && stream?.token !== token) {
      stream?.close();
      stream = openStream(pushStreamUrl, token);
    }
    return token;
  },
  async forgetToken() {
    device.delete(TOKEN);
    stream?.close();
    stream = undefined;
  },
  onMessage: (listener) => onArrival(true, listener),
  handleInBackground(handler) {
    // Read once, before a count is added: two unseen messages give `(2) title`, not `(2) (1)
    // title`.
    const { title } = document;
    let unseen = 0;
    onArrival(false, (message) => {
      // Replaces the notification that a phone's system would show.
      if (message.notification) document.title = `(${++unseen}) ${title}`;
      void handler(message).catch(() => {});
    });
    appState.onActive(() => {
      unseen = 0;
      document.title = title;
    });
  },
};
