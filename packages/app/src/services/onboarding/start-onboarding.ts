import { launchScreen } from '#/navigation/src/launch-screen';
import { NavService } from '#/navigation/src/nav-service';
import { appState } from '#/platform/src/app-state';
import { Container } from '#/services/src/container';
import type { DirectOnboardingOptions } from '#/services/src/contracts/login';
import { contextTypes } from '#/services/src/enumerations/context-types';
import { Ids } from '#/services/src/ids';
import { AppTargets } from '#/services/src/targets/app-targets';
import { FunnelTargets } from '#/services/src/targets/funnel-targets';
import { ScreenViewTargets } from '#/services/src/targets/screen-view-targets';
import { type Settlement, settleOnce } from '#/utils/src/async/settle-once';
import { Emitter, EVENT_LOGIN_DID_START, EVENT_RELEASE_ONBOARDING } from '#/utils/src/events/events';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { UnitSystem } from '#/wire/src/users';
import { updateCurrentUser } from '../../actions/user/user-actions';
import { identity } from '../../api/identity';
import { dispatch, getState } from '../../store/store-holder';
import { geoLocation } from '../../store/user/user-selectors';
import { logout } from '../../utils/logout/logout';
import { getUnitSystemByLocation } from '../../utils/units/get-unit-system-by-location';
import { registerDeviceTokenIfPermitted } from '../device-notifications/register-device-token-if-permitted';
import { createAnonymousUser } from './create-anonymous-user';
import { EVENT_ONBOARDING_FINISHED } from './finalize-onboarding';
import { acceptedTerms, waitAcceptTOSWelcome } from './terms-gate';
import { startWelcomeChat } from './welcome-chat';

const log = createLogger('app/src/services/onboarding/start-onboarding');

/** What ended an onboarding. Whoever logs in meanwhile gets one of their own where their account needs it. */
type End = 'finished' | 'left' | 'logout' | 'login';

let running: Settlement<End> | undefined;

/** The last visitor who did not come to the end. */
let pendingReusableId: string | undefined;

Emitter.addListener(EVENT_ONBOARDING_FINISHED, () => running?.resolve('finished'));
Emitter.addListener(EVENT_RELEASE_ONBOARDING, () => running?.resolve('logout'));
Emitter.addListener(EVENT_LOGIN_DID_START, () => {
  running?.resolve('login');
  running = undefined;
});

/**
 * Takes in a visitor as a user without a login, or asks somebody who has one for what their account lacks. Resolves when
 * that is over. A call while one runs does nothing.
 */
export async function navigateToDirectOnboarding(options: DirectOnboardingOptions = {}): Promise<void> {
  if (running) return;
  const end = settleOnce<End>();
  running = end;
  try {
    await onboard(options, end);
  } finally {
    if (running === end) running = undefined;
  }
}

async function onboard(
  { userId, units, userMissingPLMData }: DirectOnboardingOptions,
  end: Settlement<End>,
): Promise<void> {
  const { isZelk, shouldReuseGhostUsers } = Container.getInstance(Ids.Vezodadev);
  const isWanted = () => !end.isSettled();
  const isAccepted = !isZelk || (await waitAcceptTOSWelcome());
  // Somebody else has logged in, which took the terms away unanswered.
  if (!isWanted()) return;
  if (!isAccepted) {
    // Nobody stays logged in on terms that they refused.
    if (userMissingPLMData) await logout();
    return;
  }
  const place = NavService.getCurrentScreenKey();
  const isReused = shouldReuseGhostUsers && !!userId && userId === pendingReusableId;
  const user = isReused || userMissingPLMData ? userId : await createVisitor(units, isWanted);
  if (!user) return;
  if (typeof isAccepted === 'string') await acceptedTerms.note(user, isAccepted);

  await introduce(user, isWanted);
  if (!isWanted()) return;
  // A visitor who did not wait, and began to log in for instance, is not called back.
  if (!userMissingPLMData && NavService.getCurrentScreenKey() !== place) return;
  const open = () =>
    startWelcomeChat({
      initChatData: { type: 'onboarding', subject: 'onboarding', userMissingPLMData },
      analyticsScreenName: isReused ? ScreenViewTargets.CONTINUE : ScreenViewTargets.START,
      onCancel: () => end.resolve('left'),
    });
  launchScreen<never>(open, 'The onboarding was left').catch(() => end.resolve('left'));

  const reason = await end.promise;
  if (reason === 'login') return;
  if (reason === 'left') {
    if (userMissingPLMData) await logout();
    else releasePhone();
  }
  pendingReusableId = reason === 'finished' || userMissingPLMData ? undefined : user;
}

async function createVisitor(units: UnitSystem | undefined, isWanted: () => boolean): Promise<string | undefined> {
  const userId = await createAnonymousUser(units, isWanted);
  if (!userId) return undefined;
  const analytics = Container.getInstance(Ids.Analytics);
  void analytics.trackAppEvent(AppTargets.SESSION_UPDATE, { userId, context: contextTypes.GLOBAL });
  void analytics.trackFunnelEvent(FunnelTargets.ANONYMOUS_USER_CREATE, { context: contextTypes.GLOBAL });
  return userId;
}

/** Makes the user known to the services around the app, with the language and units of this phone. */
async function introduce(user: string, isWanted: () => boolean): Promise<void> {
  const { locale } = Container.getInstance(Ids.Content);
  await Container.getInstance(Ids.Analytics).setUserIdentity(user);
  Container.getInstance(Ids.Appboy).setCustomUserAttribute('appLocale', locale);
  const unit_system = await getUnitSystemByLocation(locale);
  if (!isWanted()) return;
  dispatch(updateCurrentUser({ settings: { locale, unit_system }, profile: { geo: geoLocation(getState()) } }));
  if (appState.current() !== 'active') return;
  await registerDeviceTokenIfPermitted().catch((error) => log.warn('The phone did not register for pushes', error));
}

/** A number that the visitor gave and did not confirm is free again. */
function releasePhone(): void {
  identity.triggerPhoneAssociation(null).catch((error) => log.warn('The phone number was not released', error));
}
