import { asyncStore } from '@/platform/asyncStore';

/** Stands in the store from a sign-out until the wipe that follows it. */
const SIGNED_OUT = 'SIGNED_OUT';

/**
 * Tells sessions apart. Answers come late: what was begun in one session must neither end the next one nor overwrite
 * its tokens.
 */
class Session {
  private count = 0;
  private leaving = false;
  /** How often someone has signed in since the start. */
  signIns = 0;

  /** The present session; undefined while the last requests of a sign-out are on their way. */
  get current(): number | undefined {
    return this.leaving ? undefined : this.count;
  }

  /** Called when someone has signed in, before their tokens are stored. */
  begin() {
    this.signIns += 1;
    this.count += 1;
    this.leaving = false;
    asyncStore.removeItem(SIGNED_OUT).catch(() => {});
  }

  /** The session is over for the app; what it left on the device stays until the given work has ended. */
  async leaveAfter(work: () => Promise<unknown>) {
    const { signIns } = this;
    this.count += 1;
    this.leaving = true;
    asyncStore.setItem(SIGNED_OUT, 'true').catch(() => {});
    await work();
    // Whoever has signed in meanwhile keeps their own tokens.
    if (signIns !== this.signIns) return;
    await asyncStore.clear();
    this.leaving = false;
  }

  /** The session is over for the app, but the next start may try it again. */
  suspend() {
    this.count += 1;
  }

  /** Called at a start: the app may have been closed between a sign-out and its wipe. */
  async finishLeaving() {
    if ((await asyncStore.getItem(SIGNED_OUT)) !== null) await asyncStore.clear();
  }
}

export const session = new Session();
