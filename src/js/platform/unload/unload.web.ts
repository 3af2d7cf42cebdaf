/** Some browsers ask a moment after they were sent somewhere. */
const MOMENT = 1000;

let isAsked = true;

export function askBeforeUnload(wouldLose: () => boolean) {
  const ask = (event: BeforeUnloadEvent) => {
    if (isAsked && wouldLose()) event.preventDefault();
  };
  addEventListener('beforeunload', ask);
  return () => removeEventListener('beforeunload', ask);
}

export function leaveUnasked(go: () => void) {
  isAsked = false;
  go();
  setTimeout(() => {
    isAsked = true;
  }, MOMENT);
}
