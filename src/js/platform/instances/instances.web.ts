import { leaveUnasked } from '@/platform/unload';
import { wait } from '@/utils/wait';

/** What one tab has stored reaches the others a moment later. */
const STORAGE_DELAY = 100;

export function exclusively<T>(name: string, work: () => Promise<T>): Promise<T> {
  // Only secure pages have locks.
  const locks = globalThis.navigator?.locks;
  if (!locks) return work();
  return new Promise((resolve, reject) => {
    const hold = async () => {
      await work().then(resolve, reject);
      await wait(STORAGE_DELAY);
    };
    locks.request(name, hold).catch(reject);
  });
}

let channel: BroadcastChannel | undefined;

/** The page needs a single channel: a second one would receive the messages of the first. */
function tabs() {
  channel ??= new BroadcastChannel('session');
  return channel;
}

export const tellOthers = (news: string) => tabs().postMessage(news);

export const onTold = (news: string, listener: () => void) =>
  tabs().addEventListener('message', ({ data }) => {
    if (data === news) setTimeout(listener, STORAGE_DELAY);
  });

/** No screen of an ended session may stay open. */
export const startAnew = () => leaveUnasked(() => location.replace('/'));
