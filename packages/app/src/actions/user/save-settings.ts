import { api } from '#/drelmpy-http-api-client/src/api';
import { inThisSession } from '#/utils/src/async/session-scope';
import type { User } from '#/wire/src/users';
import { writeNow } from '../../store/state-writer';
import { dispatch } from '../../store/store-holder';
import { updateUser } from './user-actions';

/**
 * Changes the store only once the main backend has the settings; otherwise the next refresh would undo them unnoticed.
 * Resolves when the phone keeps them too: whoever closes the app right after finds them at its next start.
 */
export async function saveSettings(settings: Partial<Pick<User['settings'], 'locale' | 'unit_system'>>): Promise<void> {
  const isSameSession = inThisSession();
  await api.updateUser({ settings });
  if (!isSameSession()) return;
  dispatch(updateUser({ settings }));
  await writeNow();
}
