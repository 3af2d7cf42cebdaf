import { settings } from '../device';
import { ask } from './ask';
import { reachable } from './reachable';

/** When the attempts begin, in milliseconds. None waits for the one before it, whose answer may only be slow. */
const ATTEMPTS = [0, 500, 1500, 3500];
/** Until then a Wi-Fi has connected again. */
const LONGEST_WAIT = 7500;

let reached: Promise<void> | undefined;

function tryToReach() {
  return new Promise<void>((resolve) => {
    const over = new AbortController();
    const attempt = () =>
      ask(reachable(settings.baseUrl ?? ''), { method: 'HEAD', signal: over.signal }).then(end, () => {});
    const timers = ATTEMPTS.map((moment) => setTimeout(attempt, moment));
    timers.push(setTimeout(end, LONGEST_WAIT));
    function end() {
      timers.forEach(clearTimeout);
      over.abort();
      resolve();
    }
  });
}

/** Resolves when the platform answers, or after some seconds without an answer. */
export function whenReachable(): Promise<void> {
  reached ??= tryToReach().finally(() => {
    reached = undefined;
  });
  return reached;
}
