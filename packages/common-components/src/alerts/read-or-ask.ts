import { createLogger } from '#/utils/src/logging/create-logger';
import { alertTryAgain } from './alert-try-again';

const log = createLogger('common-components/src/alerts/read-or-ask');

/** What `read` gives, for as many tries as the member wants. Nothing when they leave it at that, or have gone on. */
export async function readOrAsk<Result>(
  read: () => Promise<Result>,
  isAwaited: () => boolean,
): Promise<Result | undefined> {
  try {
    return await read();
  } catch (error) {
    log.error('What a screen needs was not read', error);
    return isAwaited() && (await alertTryAgain()) && isAwaited() ? readOrAsk(read, isAwaited) : undefined;
  }
}
