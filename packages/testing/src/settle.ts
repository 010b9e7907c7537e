import { setImmediate as nextTurn, setTimeout as pause } from 'node:timers/promises';

type Run = () => Promise<void>;

let underWay = 0;
let started = 0;
let wrap = (run: Run) => run();

/**
 * Does something, and waits until the app has dealt with it: every request is answered or held, every live message is
 * delivered, and the screen is drawn. It waits neither for timers, real or fake, nor for a promise that `action` returns.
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
    await (underWay ? pause(1) : nextTurn());
  } while (underWay);
}
