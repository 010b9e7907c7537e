import { jwtDecode } from 'jwt-decode';
import type { AccessTokenClaims, LoginResult } from '#/wire/src/users';

/** Whose login it is. A failed one may have come without a readable token, or with nothing at all. */
export function readUserId(result: LoginResult): string | undefined {
  try {
    return jwtDecode<AccessTokenClaims>(result.access_token).identity;
  } catch {
    return undefined;
  }
}
