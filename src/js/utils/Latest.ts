/** Lets only the latest of overlapping requests take effect. */
export class Latest {
  private newest = 0;

  /** Starts a request. The result tells whether it is still the latest. */
  begin(): () => boolean {
    const mine = ++this.newest;
    return () => mine === this.newest;
  }

  /** Makes every running request stale. */
  cancel() {
    this.newest += 1;
  }
}
