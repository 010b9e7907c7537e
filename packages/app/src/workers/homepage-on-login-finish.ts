import { resetAtLogout } from '#/utils/src/async/session-scope';
import { Emitter, EVENT_LOGIN_DID_FINISH } from '#/utils/src/events/events';
import { getLoginService } from '../services/live-services';

/** Has the next login that succeeds open the home tab. A second call before that changes nothing. */
export function homepageOnLoginFinish(): void {
  dropHomepageOnLoginFinish();
  Emitter.once(EVENT_LOGIN_DID_FINISH, openHomepage);
}

/** For a login that ends in another way: the onboarding opens the home tab itself. */
export function dropHomepageOnLoginFinish(): void {
  Emitter.removeListener(EVENT_LOGIN_DID_FINISH, openHomepage);
}

function openHomepage(isLoggedIn: boolean): void {
  if (isLoggedIn) getLoginService()?.login(true, true, { searchOnMount: false });
}

resetAtLogout(dropHomepageOnLoginFinish);
