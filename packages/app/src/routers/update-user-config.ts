import { api } from '#/drelmpy-http-api-client/src/api';
import { setUserConfig } from '../actions/user/user-actions';
import { dispatch } from '../store/store-holder';

/** Notes which versions of the legal texts are in force; they are the same for everybody. */
export async function updateUserConfig(): Promise<void> {
  dispatch(setUserConfig(await api.getClientConfig()));
}
