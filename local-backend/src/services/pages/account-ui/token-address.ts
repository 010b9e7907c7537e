import type { LoginResult } from '#/wire/src/users';

/** Where a finished login leads. The app takes the tokens from the address and closes the page. */
export type Ending = 'login' | 'sign-up' | 'logout';

/** The real pages end on three addresses, each with the tokens in a form of its own. */
export function tokenAddress(ending: Ending, { access_token, refresh_token, identity_tokens }: LoginResult): string {
  const main = new URLSearchParams({ access: access_token, refresh: refresh_token });
  switch (ending) {
    case 'login':
      return `/api/account/session/tokens?${new URLSearchParams({
        kat: access_token,
        krt: refresh_token,
        iat: identity_tokens.access_token,
        irt: identity_tokens.refresh_token,
      })}`;
    case 'sign-up':
      return `/auth/login/success#${main}`;
    case 'logout':
      return `/api/authenticate/success#${main}`;
  }
}
