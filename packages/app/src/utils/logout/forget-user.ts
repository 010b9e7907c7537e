import type { UnknownAction } from '@reduxjs/toolkit';
import { engagement } from '#/platform/src/engagement';
import { keyValueStore } from '#/platform/src/key-value-store';
import { pushNotifications } from '#/platform/src/push-notifications';
import { sharedSession } from '#/platform/src/shared-session';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { endSession } from '#/utils/src/async/session-scope';
import { createLogger } from '#/utils/src/logging/create-logger';
import { forgetUnfinished } from '#/utils/src/unfinished';
import { identity } from '../../api/identity';
import { dispatch } from '../../store/store-holder';
import { tokens } from '../encryption-manager/tokens';

const log = createLogger('app/src/utils/logout/forget-user');

const EPIC_SYNC_JOB_ID = '@@DRELM/EPIC_SYNC_JOB_ID';

/**
 * Removes all that the app holds of its user, at a logout and before anybody else takes their place. Every step starts
 * before this returns, so no request can begin in the new session with the old tokens. Resolves with the failures that
 * left something behind. What is unfinished waits for whoever `comesBack`.
 */
export async function forgetUser(resetStore: UnknownAction, comesBack = false): Promise<unknown[]> {
  const failures: unknown[] = [];
  const attempt = async (step: () => unknown, failure: string) => {
    try {
      await step();
    } catch (error) {
      log.error(failure, error);
      failures.push(error);
    }
  };

  sharedSession.change();
  for (const error of endSession()) log.error('A cache was not reset', error);
  pushNotifications.forgetUser().catch((error) => log.error('could not cancel local notifications', error));
  identity.revokeTokens().catch((error) => log.error('could not revoke tokens', error));
  await Promise.all([
    attempt(() => dispatch(resetStore), 'could not reset the store'),
    tokens.clearTokens().catch((error) => log.error('could not clear local tokens', error)),
    attempt(() => Container.getInstance(Ids.Pubnub).deinit(), 'could not stop live messaging'),
    attempt(() => engagement.forgetUser(), 'could not have the engagement service forget the user'),
    attempt(() => keyValueStore.setItem(EPIC_SYNC_JOB_ID, ''), 'could not forget the sync job'),
    comesBack || attempt(forgetUnfinished, 'could not remove the drafts of messages'),
  ]);
  return failures;
}
