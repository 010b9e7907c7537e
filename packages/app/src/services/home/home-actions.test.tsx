import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { openScreens, renderApp } from '#/navigation/src/test/render-app';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { fakeFeatureFlagClient } from '#/platform/src/feature-flag-client/fake';
import { keyValueStore } from '#/platform/src/key-value-store';
import { Ids } from '#/services/src/ids';
import { Routes, SignupLoginRoutes } from '#/services/src/routes';
import { provideContent } from '#/services/src/testing/provide-content';
import { provideService } from '#/services/src/testing/provide-service';
import { hasUnsentWords, keepUnfinished, unsentIn } from '#/utils/src/unfinished';
import { PopupModal } from '#/zelkui/src/popup-modal/popup-modal';
import { Themed } from '#/zelkui/src/test/themed';
import { clear } from '../../actions/auth';
import { setIdentityData } from '../../actions/user/user-actions';
import { store } from '../../store/store';
import { navigateMemberToCovid } from './family-member-navigation';
import { handleLogout } from './home-actions';

provideContent({
  'auth.logout.popup.createMyAccount': 'Create my account',
  'auth.logout.popup.resetInformation': 'Erase my information',
  'auth.logout.unconfirmed.title': 'Is {{email}} right?',
  'auth.logout.unconfirmed.correct': 'Correct it',
  'auth.logout.unsent.stay': 'Stay logged in',
  'common.continue': 'Continue',
  'common.logout': 'Log out',
  'multimember.onboarding.go_to_home': 'Go to home',
});
provideService(Ids.UserProvider, { userId: 'ana' });
provideService(Ids.EncryptionManager, { getStoreKey: async () => ({ secretKey: 'key' }) });
const logout = jest.fn(async () => {});
provideService(Ids.Authentication, { logout });

const Place = () => <Text>somewhere</Text>;

async function startApp() {
  const app = await renderApp(
    {
      [Routes.MainScreenTabsMenu]: { component: Place },
      [Routes.Account]: { component: Place },
      [Routes.AppChat]: { component: Place },
      [Routes.SignupLoginWizard]: { component: Place },
      [Routes.PopupModal]: { component: PopupModal, metadata: { isTransparentModal: true } },
    },
    Themed,
  );
  return app.analytics.trackButtonPress;
}

const press = (label: string) => act(async () => fireEvent.press(screen.getByText(label)));

test('a guest who logs out is asked first, and may keep everything by signing up', async () => {
  const pressed = await startApp();
  act(() => NavService.navigate(Routes.Account));
  await act(() => handleLogout(false));
  expect(openScreens()).toEqual([Routes.MainScreenTabsMenu, Routes.Account, Routes.PopupModal]);
  expect(logout).not.toHaveBeenCalled();
  await press('Create my account');
  expect(openScreens()).toEqual([Routes.MainScreenTabsMenu, Routes.SignupLoginWizard]);
  expect(NavService.getCurrentRoute()?.params).toMatchObject({
    screen: SignupLoginRoutes.PHONE_PROMPT,
    params: { mode: 'signup' },
  });

  fakeFeatureFlagClient.failure = new Error('offline');
  await act(() => handleLogout(false));
  await press('Erase my information');
  expect(logout).toHaveBeenCalledTimes(1);
  expect(pressed).toHaveBeenLastCalledWith('reset_info', undefined);
});

test('whoever could come back only by an address that may be mistyped sees it once more', async () => {
  await startApp();
  store.dispatch(setIdentityData({ unverified_login_email: 'rosa@exampel.com' }));
  const asked = handleLogout(true);
  await act(async () => {});
  expect(fakeAlerts.open).toMatchObject([{ title: 'Is rosa@exampel.com right?' }]);
  fakeAlerts.press('Stay logged in');
  await asked;
  const corrected = handleLogout(true);
  await act(async () => {});
  await act(async () => fakeAlerts.press('Correct it'));
  await corrected;
  expect(NavService.getCurrentRouteName()).toBe(Routes.Account);
  expect(await keyValueStore.getItem('LOGGED_IN_STATUS')).not.toBe('LOGGED_OUT');
  store.dispatch(clear());
});

test('a member with something unsent is told before it is erased, and may stay', async () => {
  await startApp();
  const status = () => keyValueStore.getItem('LOGGED_IN_STATUS');
  keepUnfinished('a form that was sent', { phone: '617 555 0123' });
  expect(await hasUnsentWords()).toBe(false);
  keepUnfinished(unsentIn('chat'), { answer: 'I am allergic to penicillin' });
  const asked = handleLogout(true);
  await act(async () => {});
  fakeAlerts.press('Stay logged in');
  await asked;
  expect(await status()).not.toBe('LOGGED_OUT');

  const left = handleLogout(true).catch(() => {});
  await act(async () => {});
  await act(async () => fakeAlerts.press('Log out'));
  await act(() => left);
  expect(await status()).toBe('LOGGED_OUT');
});

test.each([
  [false, undefined, [Routes.MainScreenTabsMenu, Routes.AppChat]],
  [true, 'Continue', [Routes.MainScreenTabsMenu, Routes.AppChat]],
  [true, 'Go to home', [Routes.MainScreenTabsMenu]],
])('a COVID assessment with family mode %s, after "%s"', async (isFamily, choice, expected) => {
  await startApp();
  act(() => navigateMemberToCovid(isFamily, false));
  if (choice) await press(choice);
  expect(openScreens()).toEqual(expected);
});
