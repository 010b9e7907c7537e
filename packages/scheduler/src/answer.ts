import { createLogger } from '#/utils/src/logging/create-logger';

const log = createLogger('scheduler/src/answer');

/** A caller that fails to go on must not keep the member on a screen whose work is done. */
export function answer(tell: (() => void) | undefined): void {
  try {
    tell?.();
  } catch (error) {
    log.error('Whoever opened the scheduler could not deal with its answer', error);
  }
}
