/** How long a broken stream rests before it is opened again. */
const PAUSE = 3000;

/** The stream holds one message in each line. */
async function read(url: string, token: string, signal: AbortSignal) {
  const reply = await fetch(url, { headers: { 'Device-Token': token }, cache: 'no-store', signal });
  if (!reply.ok || !reply.body) return;
  const reader = reply.body.pipeThrough(new TextDecoderStream()).getReader();
  let begun = '';
  for (let part = await reader.read(); !part.done; part = await reader.read()) {
    const lines = (begun + part.value).split('\n');
    begun = lines.pop() ?? '';
    for (const line of lines)
      if (line) window.dispatchEvent(new CustomEvent('push-message', { detail: JSON.parse(line) }));
  }
}

/** Hands what the local platform sends to a device token into the page's channel, until it is closed. */
export function openStream(url: string, token: string) {
  const controller = new AbortController();
  const listen = async () => {
    await read(url, token, controller.signal).catch(() => {});
    if (!controller.signal.aborted) setTimeout(listen, PAUSE);
  };
  void listen();
  return { token, close: () => controller.abort() };
}
