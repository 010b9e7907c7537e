import { launchScreen } from '#/navigation/src/launch-screen';
import { NavService } from '#/navigation/src/nav-service';
import { showUntilDone } from '#/navigation/src/show-until-done';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { inThisSession, resetAtLogout } from '#/utils/src/async/session-scope';
import { navigateToPhonePrompt } from '../services/login/prompt-navigators';
import { getActiveChat } from '../store/chats/chats-selectors';
import { getState } from '../store/store-holder';
import { hasAccount } from '../store/user/user-selectors';

/** The chats in which a guest has chosen already, and among them whatever is outside any chat. */
const settled = new Set<string | undefined>();

resetAtLogout(() => settled.clear());

/**
 * The next start of the app logs a guest out for good, and with them goes what they paid for and what a clinician wrote.
 * Asks for a phone number or an e-mail address before it comes to that, and resolves with whether to go on. What
 * renews by itself isn't offered without one: the payments would never end.
 */
export async function keepGuestData(renews = false): Promise<boolean> {
  const place = getActiveChat(getState()) ?? undefined;
  if (hasAccount(getState()) || (settled.has(place) && !renews)) return true;
  const isSameSession = inThisSession();
  const answer = await askToSave(renews);
  if (!answer || !isSameSession()) return false;
  // A guest who comes back without having given one chooses again.
  if (answer === 'save' && !(await givesAddress())) return isSameSession() && keepGuestData(renews);
  if (isSameSession()) settled.add(place);
  return isSameSession();
}

async function askToSave(renews: boolean): Promise<'save' | 'go on' | undefined> {
  const content = Container.getInstance(Ids.Content);
  const popup = await showUntilDone<'save' | 'go on'>(({ onDone }) =>
    NavService.navigate(Routes.PopupModal, {
      title: content.getString('auth.logout.popup.title'),
      body: content.getString(renews ? 'guest.renews.body' : 'guest.save_first.body'),
      primaryButtonTitle: content.getString('auth.logout.popup.createMyAccount'),
      onPressPrimary: () => onDone('save'),
      secondaryButtonTitle: renews ? undefined : content.getString('auth.button.continueasguest'),
      onPressSecondary: () => onDone('go on'),
      showClose: true,
    }),
  );
  popup?.leave();
  return popup?.result;
}

/** An e-mail address is confirmed by a link, whenever the guest opens it. */
function givesAddress(): Promise<boolean> {
  return launchScreen<boolean>(
    ({ resolve }) => navigateToPhonePrompt({ mode: 'signup', withEmailOption: true, onDone: () => resolve(true) }),
    'The guest has left the sign-up',
  ).catch(() => false);
}
