import { Container } from '#/services/src/container';
import type { LoginMode, LoginOrigin } from '#/services/src/contracts/login';
import { Ids } from '#/services/src/ids';
import { describeRefusal } from './on-reset-password';
import type { PasswordResult } from './password-result';

/** Logs in. A success leaves the rest to the app, which tells when the login has ended. Never rejects. */
export async function onSubmitEmailPassword(
  mode: LoginMode | undefined,
  secondary: LoginOrigin | undefined,
  address: string,
  password: string,
): Promise<PasswordResult> {
  // Only a login has a use for a password.
  if (mode !== 'signin') return { isSuccess: true, payload: undefined };
  try {
    const authentication = Container.getInstance(Ids.Authentication);
    const login = await authentication.triggerEmailPasswordLogin(address, password);
    authentication.dispatchConfirmLoginSuccess(login);
    authentication.homepageOnLoginFinish();
    return { isSuccess: true, payload: login };
  } catch (error) {
    return describeRefusal(error, mode, secondary, address);
  }
}
