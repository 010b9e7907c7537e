import { api } from '#/drelmpy-http-api-client/src/api';
import { inThisSession } from '#/utils/src/async/session-scope';
import type { User } from '#/wire/src/users';
import { dispatch } from '../../store/store-holder';
import { updateUser } from './user-actions';

/** Changes the store only once the main backend has the settings; otherwise the next refresh would undo them unnoticed. */
export async function saveSettings(settings: Partial<Pick<User['settings'], 'locale' | 'unit_system'>>): Promise<void> {
  const isSameSession = inThisSession();
  await api.updateUser({ settings });
  if (isSameSession()) dispatch(updateUser({ settings }));
}
