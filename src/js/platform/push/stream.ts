import { wait } from '@/utils/wait';
import type { PushMessage } from './types';

/** The pause before a broken stream is opened again. */
const PAUSE = 3000;

type Take = (message: PushMessage) => void;

/** The stream holds one message in each line. */
async function read(url: string, token: string, signal: AbortSignal, take: Take) {
  const reply = await fetch(url, { headers: { 'Device-Token': token }, cache: 'no-store', signal });
  if (!reply.ok || !reply.body) return;
  const reader = reply.body.pipeThrough(new TextDecoderStream()).getReader();
  let begun = '';
  for (let part = await reader.read(); !part.done; part = await reader.read()) {
    const lines = (begun + part.value).split('\n');
    begun = lines.pop() ?? '';
    for (const line of lines) if (line) take(JSON.parse(line));
  }
}

const deliver: Take = (message) =>
  void window.dispatchEvent(new CustomEvent('push-message', { detail: message }));

/**
 * Hands what the local platform sends to a device token into the page's channel, until it is closed. A browser opens six
 * connections to a host at most, so one of its tabs reads the stream and tells the others; when it leaves, another one
 * takes over.
 */
export function openStream(url: string, token: string) {
  const name = `pushes/${token}`;
  const tabs = new BroadcastChannel(name);
  tabs.onmessage = ({ data }: MessageEvent<PushMessage>) => deliver(data);
  const take: Take = (message) => {
    deliver(message);
    tabs.postMessage(message);
  };

  let turn: AbortController;
  const join = () => {
    turn = new AbortController();
    const { signal } = turn;
    const left = new Promise((resolve) => signal.addEventListener('abort', resolve));
    const listen = async () => {
      while (!signal.aborted) {
        await read(url, token, signal, take).catch(() => {});
        await wait(PAUSE);
      }
    };
    navigator.locks.request(name, { signal }, () => Promise.race([left, listen()])).catch(() => {});
  };
  const leave = () => turn.abort();
  join();
  // A frozen tab would read nothing, but keep the other tabs from reading.
  const closing = new AbortController();
  document.addEventListener('freeze', leave, closing);
  document.addEventListener('resume', join, closing);

  return {
    token,
    close() {
      closing.abort();
      leave();
      tabs.close();
    },
  };
}
