import { settleOnce } from '#/utils/src/async/settle-once';
import { untilPainted } from '#/utils/src/async/until-painted';

const shown = settleOnce<void>();

/** Resolves when the loader has made way for the first screen. What that screen doesn't need can wait for it. */
export const firstScreen: Promise<void> = shown.promise;

export async function noteFirstScreen(): Promise<void> {
  await untilPainted();
  shown.resolve();
}
