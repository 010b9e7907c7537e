import { alertTryAgain } from '#/common-components/src/alerts/alert-try-again';
import { api } from '#/drelmpy-http-api-client/src/api';
import { sharedSession } from '#/platform/src/shared-session';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { UnitSystem } from '#/wire/src/users';
import { registerUserSuccess } from '../../actions/onboarding';
import { identity } from '../../api/identity';
import { dispatch, getState } from '../../store/store-holder';
import { geoLocation } from '../../store/user/user-selectors';
import { tokens } from '../../utils/encryption-manager/tokens';
import { leaveFormerUser } from '../../workers/replace-user';

const log = createLogger('app/src/services/onboarding/create-anonymous-user');

/**
 * Gives the id of a new user without a login, known to both backends. Nothing when that failed, or when it is no longer
 * wanted: somebody who logs in meanwhile keeps their tokens.
 */
export async function createAnonymousUser(
  units: UnitSystem | undefined,
  isWanted: () => boolean,
): Promise<string | undefined> {
  try {
    return await register(units, isWanted);
  } catch (error) {
    log.error('StartOnboarding/createAnonymousUser, error', error);
    if (!isWanted()) return undefined;
    return (await alertTryAgain()) && isWanted() ? createAnonymousUser(units, isWanted) : undefined;
  }
}

async function register(unit_system: UnitSystem | undefined, isWanted: () => boolean): Promise<string | undefined> {
  const user = await api.registerUser({
    name: null,
    profile: { geo: geoLocation(getState()) },
    settings: { locale: Container.getInstance(Ids.Content).locale, unit_system },
    attribution: {},
  });
  if (!isWanted()) return undefined;
  const letOtherTabsStart = sharedSession.holdOthers();
  try {
    await leaveFormerUser();
    if (!isWanted()) return undefined;
    dispatch(registerUserSuccess(user));
    await tokens.setAccountsTokens(user.access_token, user.refresh_token);
    const { token } = await identity.registerIdentityUser();
    const pair = await api.associateDrelmUserToIdentityUser(token);
    if (!isWanted()) return undefined;
    await tokens.setIdentityTokens(pair.access_token, pair.refresh_token);
    return user._id;
  } finally {
    letOtherTabsStart();
  }
}
