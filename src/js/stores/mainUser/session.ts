import { asyncStore } from '@/platform/asyncStore';
import { MainUserStorage } from './MainUserStorage';

/** A marker stored from a sign-out until the wipe that follows it. */
const SIGNED_OUT = 'SIGNED_OUT';

/**
 * Tells sessions apart. Answers come late: what was begun in one session must neither end the next one nor overwrite
 * its tokens.
 */
class Session {
  private count = 0;
  private isOver = false;

  /** The present session; undefined from a sign-out until the next sign-in. */
  get current(): number | undefined {
    return this.isOver ? undefined : this.count;
  }

  /** Called when someone has signed in, before their tokens are stored, and when the stored session is tried again. */
  begin() {
    this.count += 1;
    this.isOver = false;
    asyncStore.removeItem(SIGNED_OUT).catch(() => {});
  }

  /** The session is over for the app; what it left on the device stays until the given work has ended. */
  async leaveAfter(work: () => Promise<unknown>) {
    const { count } = this;
    this.suspend();
    const marking = asyncStore.setItem(SIGNED_OUT, 'true').then(
      () => true,
      () => false,
    );
    await work();
    // Whoever has signed in meanwhile keeps their own tokens. A sign-in in another tab has removed the marker.
    if (count !== this.count || ((await marking) && !(await this.isLeaving()))) return;
    await MainUserStorage.clear();
  }

  /** The session is over for the app, but the next start may try it again. */
  suspend() {
    this.isOver = true;
  }

  /** Called at a start: the app may have been closed between a sign-out and its wipe. */
  async finishLeaving() {
    if (await this.isLeaving()) await MainUserStorage.clear();
  }

  private async isLeaving() {
    return (await asyncStore.getItem(SIGNED_OUT)) !== null;
  }
}

export const session = new Session();
