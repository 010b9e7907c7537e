import { leaveWizard } from '../../screens/signup-wizard/leave-wizard';
import { getState } from '../../store/store-holder';
import { isReady } from '../../store/user/user-selectors';
import { logout } from '../../utils/logout/logout';
import { navigateToDirectOnboarding } from '../onboarding/start-onboarding';

/** Members and guests who use the app already go on as they are, and lose nothing. Everybody else begins anew. */
export async function continueAsGuest(): Promise<void> {
  if (isReady(getState())) return leaveWizard();
  await logout(true);
  await navigateToDirectOnboarding();
}
