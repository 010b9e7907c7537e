import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { tokens } from '../../utils/encryption-manager/tokens';

/** To log in with the plan's account, or to connect it with the user who is here. */
export type PellorMode = 'login' | 'associate';

/** The address is never twice the same, so that the page starts anew whenever it is asked for. */
export function createPellorLoginUrl(mode: PellorMode): string {
  const { pkrUrl } = Container.getInstance(Ids.Vezodadev);
  const action = mode === 'login' ? 'loginWithMe=true' : `associateWithMe=${tokens.getAccountsTokens().accessToken}`;
  return `${pkrUrl}/api/auth/pellor/login/return?c=drelm_app&method=postMessage&${action}&t=${Date.now()}`;
}
