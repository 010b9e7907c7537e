import { sharedSession } from '#/platform/src/shared-session';
import { untilPainted } from '#/utils/src/async/until-painted';
import { createLogger } from '#/utils/src/logging/create-logger';
import { writeNow } from '../../store/state-writer';

const log = createLogger('app/src/utils/login/follow-in-other-tabs');

/** A visitor has become a user, or a guest a member with an account: the browser's other tabs know only the former. */
export async function followInOtherTabs(): Promise<void> {
  try {
    await untilPainted();
    await writeNow();
    sharedSession.change();
  } catch (error) {
    log.error('The other tabs do not know the user as they are now', error);
  }
}
