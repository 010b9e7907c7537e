import { median } from './median';

const ROUNDS = 40;

/** How many times as long the work takes as the plain one. They take turns, so that a busy machine slows both. */
export async function ratio(work: () => unknown, plain: () => unknown): Promise<string> {
  const times: { work: number[]; plain: number[] } = { work: [], plain: [] };
  for (let round = 0; round < ROUNDS; round += 1) {
    times.plain.push(await time(plain));
    times.work.push(await time(work));
  }
  // The first rounds meet code that the engine has not compiled yet.
  return (median(times.work.slice(ROUNDS / 4)) / median(times.plain.slice(ROUNDS / 4))).toFixed(2);
}

async function time(work: () => unknown): Promise<number> {
  const start = performance.now();
  await work();
  return performance.now() - start;
}
