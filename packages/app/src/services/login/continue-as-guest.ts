import { leaveWizard } from '../../screens/signup-wizard/leave-wizard';
import { getState } from '../../store/store-holder';
import { isReady } from '../../store/user/user-selectors';
import { logout } from '../../utils/logout/logout';
import { navigateToDirectOnboarding } from '../onboarding/start-onboarding';

/** Whoever uses the app already goes on as they are, and loses nothing. Everybody else begins anew. */
export async function continueAsGuest(): Promise<void> {
  if (isReady(getState())) return leaveWizard();
  await logout();
  await navigateToDirectOnboarding();
}
