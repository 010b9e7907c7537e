import type { LoginResult, TokenPair } from '#/wire/src/users';

/** The tokens that a finished login left in an address; nothing for any other address. A missing token is empty. */
export function readLoginResult({ pathname, hash, searchParams: query }: URL): LoginResult | undefined {
  const fragment = new URLSearchParams(hash.slice(1));
  switch (pathname) {
    case '/auth/login/success': {
      const inQuery = readPair(query, 'access', 'refresh');
      const pair = inQuery.access_token && inQuery.refresh_token ? inQuery : readPair(fragment, 'access', 'refresh');
      return { ...pair, identity_tokens: pair };
    }
    case '/api/authenticate/success':
      return { ...readPair(fragment, 'access', 'refresh'), identity_tokens: { access_token: '', refresh_token: '' } };
    case '/api/account/session/tokens':
      return { ...readPair(query, 'kat', 'krt'), identity_tokens: readPair(query, 'iat', 'irt') };
    default:
      return undefined;
  }
}

function readPair(values: URLSearchParams, access: string, refresh: string): TokenPair {
  return { access_token: values.get(access) ?? '', refresh_token: values.get(refresh) ?? '' };
}
