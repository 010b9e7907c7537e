import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { FunnelTargets } from '#/services/src/targets/funnel-targets';
import { Emitter } from '#/utils/src/events/events';
import { completeOnboarding } from '../../actions/onboarding';
import { getFirstName } from '../../home-tab/get-first-name';
import { dispatch, getState } from '../../store/store-holder';
import { hasAccount, isIsraeliUser } from '../../store/user/user-selectors';
import { followInOtherTabs } from '../../utils/login/follow-in-other-tabs';
import { getLoginService } from '../live-services';

export const EVENT_ONBOARDING_FINISHED = 'EVENT_ONBOARDING_FINISHED';

/** Opens the app for somebody who has told what it needs to know. */
export function finalizeOnboarding(options?: { searchOnMount?: boolean }): void {
  Emitter.emit(EVENT_ONBOARDING_FINISHED);
  const state = getState();
  const { name, profile } = state.user;
  const engagement = Container.getInstance(Ids.Appboy);
  engagement.setFirstName(getFirstName(name) ?? '');
  engagement.setGender(profile.gender?.charAt(0) ?? null);
  engagement.setCustomUserAttribute('birth_year', profile.dob ? Number(profile.dob.slice(0, 4)) : null);
  dispatch(completeOnboarding(isIsraeliUser(state)));
  void Container.getInstance(Ids.Analytics).trackFunnelEvent(FunnelTargets.ONBOARDING_COMPLETE);
  getLoginService()?.login(hasAccount(state), true, options);
  void followInOtherTabs();
}
