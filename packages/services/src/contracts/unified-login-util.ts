import type { LoginResult } from '#/wire/src/users';

/** Called in this order; then the caller waits for the login's end. */
export interface UnifiedLoginUtil {
  loginSuccess(result: LoginResult): void;
  homeScreenOnLoginFinish(): void;
}
