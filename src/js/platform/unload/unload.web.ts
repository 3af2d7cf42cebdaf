import { wait } from '@/utils/wait';

/** Some browsers ask only a moment after the page was told to leave. */
const MOMENT = 1000;

let isAsked = true;

/** The name of the lock of all tabs that may have unsaved input, and of the channel on which they answer. */
const UNSAVED = 'unsaved';
/** How long to wait for other tabs: a phone's browser may have put them to sleep. */
const LONGEST_SILENCE = 1000;

function answerOthers(wouldLose: () => boolean) {
  // Only secure pages have locks.
  if (!navigator.locks) return () => {};
  const tabs = new BroadcastChannel(UNSAVED);
  tabs.onmessage = ({ data }) => {
    if (data === 'ask') tabs.postMessage(wouldLose());
  };
  let release = () => {};
  const held = new Promise<void>((resolve) => {
    release = resolve;
  });
  void navigator.locks.request(UNSAVED, { mode: 'shared' }, () => held);
  return () => {
    tabs.close();
    release();
  };
}

export async function wouldOthersLose() {
  const { held = [] } = (await navigator.locks?.query()) ?? {};
  let silent = held.filter(({ name }) => name === UNSAVED).length;
  if (silent === 0) return false;
  const tabs = new BroadcastChannel(UNSAVED);
  const answer = new Promise<boolean>((resolve) => {
    tabs.onmessage = ({ data }) => {
      silent -= 1;
      if (data || silent === 0) resolve(data);
    };
  });
  tabs.postMessage('ask');
  const isAnyHeld = await Promise.race([answer, wait(LONGEST_SILENCE).then(() => false)]);
  tabs.close();
  return isAnyHeld;
}

export function askBeforeUnload(wouldLose: () => boolean) {
  const ask = (event: BeforeUnloadEvent) => {
    if (isAsked && wouldLose()) event.preventDefault();
  };
  addEventListener('beforeunload', ask);
  const stopAnswering = answerOthers(wouldLose);
  return () => {
    removeEventListener('beforeunload', ask);
    stopAnswering();
  };
}

export function leaveUnasked(go: () => void) {
  isAsked = false;
  go();
  setTimeout(() => {
    isAsked = true;
  }, MOMENT);
}
