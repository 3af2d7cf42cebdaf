import { wait } from '@/utils/wait';
import { settings } from '../device';
import { ask } from './ask';
import { reachable } from './reachable';

/** The pauses between the attempts, in milliseconds. Together they last until a Wi-Fi has connected again. */
const PAUSES = [500, 1000, 2000, 4000];
const LONGEST_ANSWER = 3000;

let attempts: Promise<void> | undefined;

async function tryToReach() {
  for (const pause of PAUSES) {
    try {
      const signal = AbortSignal.timeout(LONGEST_ANSWER);
      await ask(reachable(settings.baseUrl ?? ''), { method: 'HEAD', signal });
      return;
    } catch {
      await wait(pause);
    }
  }
}

/** Resolves when the platform answers, or after some seconds without an answer. */
export function whenReachable(): Promise<void> {
  attempts ??= tryToReach().finally(() => {
    attempts = undefined;
  });
  return attempts;
}
