import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('app/src/routers/lifecycle');

/** Something that lives for a while and, at its end, takes back what it set up in the meantime. */
export class Lifecycle {
  private takeBacks: (() => void)[] = [];
  private hasEnded = false;

  get isLive(): boolean {
    return !this.hasEnded;
  }

  /** What was set up last is taken back first. */
  atEnd(takeBack: () => void): void {
    this.takeBacks.unshift(takeBack);
  }

  triggerLifecycleDestruct(): void {
    this.hasEnded = true;
    const takeBacks = this.takeBacks;
    this.takeBacks = [];
    for (const takeBack of takeBacks) {
      try {
        takeBack();
      } catch (error) {
        log.error('Something that was set up could not be taken back', error);
      }
    }
  }
}
