import { appState } from '../appState';
import { onChannelEvent, pushChannel } from './channel';
import type { Push, PushMessage } from './types';

const onArrival = (inForeground: boolean, listener: (message: PushMessage) => void) =>
  onChannelEvent<PushMessage>('push-message', (message) => {
    if ((appState.current === 'active') === inForeground) listener(message);
  });

export const push: Push = {
  token: async () => pushChannel().token ?? null,
  async forgetToken() {},
  onMessage: (listener) => onArrival(true, listener),
  onPressed: (listener) => onChannelEvent('push-pressed', listener),
  async launchMessage() {
    const { launchMessage } = pushChannel();
    pushChannel().launchMessage = undefined;
    return launchMessage ?? null;
  },
  handleInBackground: (handler) => void onArrival(false, (message) => void handler(message).catch(() => {})),
};
