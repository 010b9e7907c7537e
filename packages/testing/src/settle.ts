import { setTimeout as pause } from 'node:timers/promises';

type Run = () => Promise<void>;

let underWay = 0;
let started = 0;
let wrap = (run: Run) => run();

/**
 * Does something, and waits until the app has dealt with it: every request is answered or held, every live message is
 * delivered, and the screen is drawn. Of timers, real or fake, only those without a delay have run by then. It doesn't wait
 * for a promise that `action` returns.
 */
export async function settle(action?: () => unknown): Promise<void> {
  if (action) await wrap(async () => void action());
  let seen: number;
  // What was drawn in one round may send requests of its own.
  do {
    seen = started;
    await wrap(untilAnswered);
    await wrap(untilAnswered);
  } while (seen !== started);
}

/** Work that `settle` waits for. */
export async function awaited<Result>(work: () => Promise<Result>): Promise<Result> {
  started += 1;
  underWay += 1;
  try {
    return await work();
  } finally {
    underWay -= 1;
  }
}

/** Screen tests settle inside React's `act`. */
export function settleInside(wrapper: typeof wrap): void {
  wrap = wrapper;
}

async function untilAnswered(): Promise<void> {
  do {
    if ('clock' in setTimeout) await jest.advanceTimersByTimeAsync(0);
    // Node runs timers of one length in their order, and counts a timer without a delay as one of a millisecond.
    await pause(1);
  } while (underWay);
}
