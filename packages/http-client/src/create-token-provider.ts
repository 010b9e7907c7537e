import type { TokenProvider } from '#/services/src/contracts/token-provider';
import type { TokenPair } from '#/wire/src/users';
import { getStatus } from './get-status';
import { NoRefreshTokenError } from './no-refresh-token-error';

export interface TokenOwner {
  getTokens(): { accessToken?: string; refreshToken?: string };
  /** Keeps the new pair in memory before it first waits. */
  setTokens(accessToken: string, refreshToken: string): Promise<void>;
  /** Has the service exchange the refresh token for a new pair. */
  exchange(refreshToken: string): Promise<TokenPair>;
  /** The service takes the refresh token no longer: the member has to log in again. */
  logOut(): Promise<void>;
  /** Told how each exchange ended, when a new pair is held already. */
  announce?(...outcome: [succeeded: true, tokens: TokenPair] | [succeeded: false, error: unknown]): void;
}

/** One refresh at a time for a pair of tokens, whoever asks for it. Nobody waits for that of a former member's pair. */
export function createTokenProvider(owner: TokenOwner): TokenProvider {
  let exchange: { refreshToken: string; outcome: Promise<unknown> } | undefined;
  let isLoggingOut = false;

  const isHeld = (refreshToken: string) => owner.getTokens().refreshToken === refreshToken;
  const underWay = () => (exchange && isHeld(exchange.refreshToken) ? exchange.outcome : undefined);

  async function renew(refreshToken: string): Promise<unknown> {
    try {
      const { access_token, refresh_token } = await owner.exchange(refreshToken);
      // After a logout, or a new login, this pair is nobody's.
      if (!isHeld(refreshToken)) throw new Error('The refreshed tokens are no longer held.');
      void owner.setTokens(access_token, refresh_token);
      owner.announce?.(true, { access_token, refresh_token });
      return access_token;
    } catch (error) {
      owner.announce?.(false, error);
      return error;
    } finally {
      if (exchange?.refreshToken === refreshToken) exchange = undefined;
    }
  }

  return {
    async getToken() {
      await underWay();
      return owner.getTokens().accessToken;
    },

    async refresh() {
      const present = underWay();
      if (present) return present;
      const { refreshToken } = owner.getTokens();
      // Whatever the logout routine still asks for must not wait for a refresh that waits for the logout.
      if (!refreshToken || isLoggingOut) return new NoRefreshTokenError();

      exchange = { refreshToken, outcome: renew(refreshToken) };
      const outcome = await exchange.outcome;
      if (getStatus(outcome) === 401 && isHeld(refreshToken)) {
        isLoggingOut = true;
        try {
          await owner.logOut();
        } finally {
          isLoggingOut = false;
        }
      }
      return outcome;
    },
  };
}
