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

  /** Called after a sign-in, before the tokens are stored, and when the stored session is tried again. */
  begin() {
    this.count += 1;
    this.isOver = false;
    asyncStore.removeItem(SIGNED_OUT).catch(() => {});
  }

  /** Ends the session for the app. Its data on the device is deleted after the given work. */
  async leaveAfter(work: () => Promise<unknown>) {
    const { count } = this;
    this.suspend();
    const marking = asyncStore.setItem(SIGNED_OUT, 'true').then(
      () => true,
      () => false,
    );
    await work();
    // If a user has signed in since, the tokens are theirs. A sign-in in another tab has removed the marker.
    if (count !== this.count || ((await marking) && !(await this.isLeaving()))) return;
    await MainUserStorage.clear();
  }

  /** Ends the session for the app, but keeps its data on the device, for another try at the next start. */
  suspend() {
    this.isOver = true;
  }

  /** Called at each start: the app may have been closed between a sign-out and the deletion of its data. */
  async finishLeaving() {
    if (await this.isLeaving()) await MainUserStorage.clear();
  }

  private async isLeaving() {
    return (await asyncStore.getItem(SIGNED_OUT)) !== null;
  }
}

export const session = new Session();
