import { appState } from '../appState';
import { settings } from '../device';
import { onChannelEvent, pushChannel } from './channel';
import { openStream } from './stream';
import type { Push, PushMessage } from './types';

const onArrival = (inForeground: boolean, listener: (message: PushMessage) => void) =>
  onChannelEvent<PushMessage>('push-message', (message) => {
    if ((appState.current === 'active') === inForeground) listener(message);
  });

let stream: ReturnType<typeof openStream> | undefined;

export const push: Push = {
  async token() {
    const { token } = pushChannel();
    if (settings.pushStreamUrl) stream ??= openStream(settings.pushStreamUrl, token ?? crypto.randomUUID());
    return stream?.token ?? token ?? null;
  },
  async forgetToken() {
    stream?.close();
    stream = undefined;
  },
  onMessage: (listener) => onArrival(true, listener),
  handleInBackground: (handler) => void onArrival(false, (message) => void handler(message).catch(() => {})),
};
