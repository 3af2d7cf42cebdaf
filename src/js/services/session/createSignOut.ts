import { onTold, tellOthers } from '@/platform/instances';
import { CrashAnalyticsService } from '@/services/analytics';
import { followStored } from '@/services/network';
import { mainUserStore, session } from '@/stores/mainUser';
import type { SignOut } from '@/utils/signOut';
import { forgetTyped } from './steps';

export interface SignOutSteps {
  /** Tells the platform that this device gets no more messages; needs the tokens, so they are wiped after it. */
  removePushRegistration(): Promise<unknown>;
  /** The clearing steps, run in this order and synchronously, so that no screen sees a half-cleared state. */
  clear(): (() => unknown)[];
  showSignIn(): Promise<unknown>;
}

const DOMAIN = 'Navigation';
/** The timeout for removing the push registration. */
const REMOVAL_TIME = 5000;

const atMost = (time: number, work: Promise<unknown>) =>
  new Promise<void>((resolve) => {
    const timer = setTimeout(resolve, time);
    const end = () => {
      clearTimeout(timer);
      resolve();
    };
    work.then(end, end);
  });

/** A step that throws must not keep the user signed in. */
function run(step: () => unknown) {
  const report = (error: Error) => CrashAnalyticsService.reportError({ error, domain: DOMAIN });
  try {
    Promise.resolve(step()).catch(report);
  } catch (error) {
    report(error as Error);
  }
}

export function createSignOut({ removePushRegistration, clear, showSignIn }: SignOutSteps): SignOut {
  let shared: Promise<void> | undefined;

  async function leave({ forget, isAsked = false }: { forget: boolean; isAsked?: boolean }) {
    session.suspend();
    // If another user has signed in in another tab, this tab restarts here, and the sign-out goes no further.
    await followStored().catch(() => {});
    CrashAnalyticsService.log({ str: 'logout', domain: DOMAIN });
    if (forget) run(() => session.leaveAfter(() => atMost(REMOVAL_TIME, removePushRegistration())));
    if (forget && isAsked) tellOthers('signed out');
    clear().forEach(run);
    if (isAsked) run(forgetTyped);
    await showSignIn();
  }

  // The tab in which the user has signed out deletes the stored data.
  onTold('signed out', () => {
    if (session.current === undefined) run(forgetTyped);
    else void leave({ forget: false, isAsked: true });
  });

  return {
    /** A manual sign-out always wipes the tokens, whether or not the session had started. */
    Logout: () => leave({ forget: true, isAsked: true }),
    debouncedLogout() {
      shared ??= leave({ forget: mainUserStore.id !== undefined }).finally(() => {
        shared = undefined;
      });
      return shared;
    },
  };
}
