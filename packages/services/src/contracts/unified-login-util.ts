import type { LoginResult } from '#/wire/src/users';

/**
 * Called in this order; then the caller waits for the login's end.
 * Implemented in `app/src/services/login/unified-login-util-bridge`.
 */
export interface UnifiedLoginUtil {
  loginSuccess(result: LoginResult): void;
  homeScreenOnLoginFinish(): void;
}
