/**
 * Guards a value that several overlapping runs would set: only the newest run may.
 *
 *     const isNewest = loads.start();
 *     const visits = await fetchVisits(member);
 *     if (isNewest()) this.visits = visits;
 */
export class NewestRun {
  private newest = 0;

  /** Starts a run and returns the question whether it is still the newest. */
  start(): () => boolean {
    this.newest += 1;
    const run = this.newest;
    return () => run === this.newest;
  }

  /** Drops what is running: the screen is gone, the member was switched, somebody logged out. */
  drop(): void {
    this.newest += 1;
  }
}
