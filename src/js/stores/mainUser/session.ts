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

  begin() {
    this.signIns += 1;
    this.count += 1;
    this.leaving = false;
  }

  leave() {
    this.count += 1;
    this.leaving = true;
  }

  left() {
    this.leaving = false;
  }
}

export const session = new Session();
