import { raiseAlert } from '#/common-components/src/alerts/raise-alert';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { contextTypes } from '#/services/src/enumerations/context-types';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { ButtonPressTargets } from '#/services/src/targets/button-press-targets';
import { configuration } from '#/utils/src/configuration/configuration';
import { ld } from '#/utils/src/feature-flags/ld';
import { createLogger } from '#/utils/src/logging/create-logger';
import { hasUnsentWords } from '#/utils/src/unfinished';
import { findUnsureLogin } from '../../account/find-unsure-login';
import { logoutActively } from '../../utils/logout/logout-actively';
import { navigateToPhonePrompt } from '../login/prompt-navigators';
import { getStripeCustomer } from '../payments/get-stripe-customer';
import { getZelkMdSubscription } from '../payments/get-zelk-md-subscription';

const log = createLogger('app/src/services/home/home-actions');

// What a person does with their account, from whichever screen offers it.

export const getCustomer = getStripeCustomer;

export const getSubscription = getZelkMdSubscription;

export function login(): void {
  navigateToPhonePrompt({ mode: 'signin' });
}

export function signUp(): void {
  track(ButtonPressTargets.CREATE_ACCOUNT, { context: contextTypes.ACCOUNT });
  navigateToPhonePrompt({ mode: 'signup' });
}

/** Somebody without a login loses all that they told the app, and is asked first. */
export async function handleLogout(hasAccount: boolean): Promise<void> {
  if (hasAccount && !((await mayEraseUnsent()) && (await canLogInAgain()))) return;
  // A member who is offline leaves all the same.
  ld.deleteContext('user').catch((error) => log.warn('The flags still know the user', error));
  if (hasAccount) {
    track(ButtonPressTargets.LOGOUT);
    await logoutActively();
    return;
  }
  const content = Container.getInstance(Ids.Content);
  NavService.navigate(Routes.PopupModal, {
    title: content.getString('auth.logout.popup.title'),
    body: content.getLongString('auth.logout.popup.longstring.message'),
    primaryButtonTitle: content.getString('auth.logout.popup.createMyAccount'),
    onPressPrimary: createAccountFromPopup,
    secondaryButtonTitle: content.getString('auth.logout.popup.resetInformation'),
    onPressSecondary: () => logoutGuest().catch((error) => log.error('The guest was not logged out in full', error)),
    showClose: true,
    testID: 'logoutConfirmPopup',
    secondaryTestID: 'resetAndLogout',
  });
}

/** A member who has written something that wasn't sent may not know it. */
async function mayEraseUnsent(): Promise<boolean> {
  const isUnsent = await hasUnsentWords().catch((error) => log.error('What is unsent could not be looked for', error));
  const content = Container.getInstance(Ids.Content);
  return (
    !isUnsent || leaves(content.getString('auth.logout.unsent.title'), content.getString('auth.logout.unsent.body'))
  );
}

async function canLogInAgain(): Promise<boolean> {
  const email = await findUnsureLogin();
  if (!email) return true;
  const content = Container.getInstance(Ids.Content);
  const correct = () => {
    NavService.navigate(Routes.Account, { hideMultiIntent: true, showNotifications: true });
    return false;
  };
  return leaves(
    content.getString('auth.logout.unconfirmed.title', undefined, { email }),
    content.getString('auth.logout.unconfirmed.body'),
    { text: content.getString('auth.logout.unconfirmed.correct'), onPress: correct },
  );
}

/** `stay` is another way to do so, which may lead somewhere. */
async function leaves(
  title: string | undefined,
  message: string | undefined,
  ...stay: { text: string; onPress: () => boolean }[]
): Promise<boolean> {
  const content = Container.getInstance(Ids.Content);
  const choice = await raiseAlert({
    title: title ?? '',
    message,
    options: [
      { text: content.getString('auth.logout.unsent.stay'), style: 'cancel', onPress: () => false },
      ...stay,
      { text: content.getString('common.logout'), style: 'destructive', onPress: () => true },
    ],
  });
  return choice === true;
}

export async function logoutGuest(): Promise<void> {
  track(ButtonPressTargets.RESET_INFO);
  await Container.getInstance(Ids.Authentication).logout();
}

export function createAccountFromPopup(close: () => void): void {
  close();
  NavService.back();
  navigateToPhonePrompt({ mode: 'signup' });
}

export function handleDeleteAccount(): void {
  track(ButtonPressTargets.DELETE_ACCOUNT, { context: contextTypes.SETTINGS });
  const article = `${configuration.get('ZELK_HELP_CENTER_URL')}/delete-account`;
  const uri = Container.getInstance(Ids.Content).getString('settings.delete_account.url', article);
  NavService.navigate(Routes.WebviewCard, { uri });
}

export function viewSubscription(): void {
  track(ButtonPressTargets.MEMBERSHIP_PLAN);
  NavService.navigate(Routes.Subscription);
}

function track(target: string, properties?: { context: string }): void {
  void Container.getInstance(Ids.Analytics).trackButtonPress(target, properties);
}
