import { objToBase64String } from '#/http-client/src/obj-to-base64-string';
import { device } from '#/platform/src/device';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { analyticsSession } from '../../analytics/background/analytics-session';
import { tokens } from '../../utils/encryption-manager/tokens';

/** To log in with the plan's account, or to connect it with the user who is here. */
export type PellorMode = 'login' | 'associate';

/** The address is never twice the same, so that the page starts anew whenever it is asked for. */
export function createPellorLoginUrl(mode: PellorMode): string {
  const { pkrUrl } = Container.getInstance(Ids.Vezodadev);
  const action = mode === 'login' ? 'loginWithMe=true' : `associateWithMe=${tokens.getAccountsTokens().accessToken}`;
  return `${pkrUrl}/api/auth/pellor/login/return?c=drelm_app&method=postMessage&${action}${describePhone()}&t=${Date.now()}`;
}

/** The plan asks for a MAC address. Phones keep theirs to themselves and tell every app this one. */
const ip = '02:00:00:00:00:00';

/** By which the plan knows the phone again; nothing where the phone does not tell all of it. */
function describePhone(): string {
  const { model, osName: systemName, osVersion: systemVersion } = device;
  if (!model || !systemName || !systemVersion) return '';
  const { id } = analyticsSession.get();
  return `&e=${objToBase64String({ device: { ip, model, systemName, systemVersion }, session: { id } })}`;
}
