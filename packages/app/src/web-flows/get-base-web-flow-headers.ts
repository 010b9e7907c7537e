import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { getVersion } from '#/utils/src/version/version';
import { accountsService } from '#/vadaderovuz/src/accounts-service';
import { analyticsSession } from '../analytics/background/analytics-session';
import { getDevicePayload } from '../analytics/background/device-payload';
import { identity } from '../api/identity';
import { getState } from '../store/store-holder';
import { tokens } from '../utils/encryption-manager/tokens';

/** Tells the page's first request who opens it, and from where. */
export async function getBaseWebFlowHeaders(): Promise<Record<string, string>> {
  const { id } = analyticsSession.get();
  const [{ uniqueId }, accessTokens] = await Promise.all([getDevicePayload(), getAccessTokens()]);
  const { locale, gender } = Container.getInstance(Ids.Content);
  return {
    'app-version': getVersion(),
    'session-id': id,
    'device-id': uniqueId,
    'user-id': getState().user._id ?? '',
    'user-is-v2': 'true',
    ...accessTokens,
    locale,
    gender,
  };
}

/** Fresh ones for the page alone; the app keeps those it has. Nothing while nobody is logged in. */
async function getAccessTokens(): Promise<Record<string, string>> {
  if (!tokens.hasTokens()) return {};
  const [main, ofIdentity] = await Promise.all([
    accountsService.refreshTokens(tokens.getAccountsTokens().refreshToken ?? ''),
    // Some logins bring the main pair alone.
    tokens.getIdentityTokens().refreshToken ? identity.refreshToken() : undefined,
  ]);
  return { 'access-token': main.access_token, ...(ofIdentity && { 'identity-token': ofIdentity.access_token }) };
}
