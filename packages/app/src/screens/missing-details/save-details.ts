/*
 * Sends the answers to the server and only then puts them in the store, so a failed request
 * rejects to the caller and leaves the store unchanged.
 */
import { api } from '#/drelmpy-http-api-client/src/api';
import { inThisSession } from '#/utils/src/async/session-scope';
import { updateUser } from '../../actions/user/user-actions';
import { finalizeOnboarding } from '../../services/onboarding/finalize-onboarding';
import { dispatch } from '../../store/store-holder';
import type { Details } from './details';

/** Completes the account and opens the app. */
export async function saveDetails({ name, dob, gender }: Details): Promise<void> {
  // Taken before the request, so that the check afterwards refers to the session in which the
  // answers were given.
  const isSameSession = inThisSession();
  const update = updateUser({ name: name.trim(), profile: { dob, gender } });
  await api.updateUser({ name: name.trim(), profile: update.payload.profile });
  if (!isSameSession()) return;
  dispatch(update);
  finalizeOnboarding({ searchOnMount: false });
}
