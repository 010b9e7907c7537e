import type { IdentityUser, LoginResult } from '#/wire/src/users';
import { confirmLoginSuccess, setIdentityData } from '../../actions/user/user-actions';
import { dispatch } from '../../store/store-holder';

/** Hands over what the service answered to a login; the app then finishes it and tells with `EVENT_LOGIN_DID_FINISH`. */
export function dispatchConfirmLoginSuccess(result: LoginResult): void {
  dispatch(confirmLoginSuccess(result));
}

export function dispatchSetIdentityData(user: IdentityUser): void {
  dispatch(setIdentityData(user));
}
