import { screen } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { openScreens } from '#/navigation/src/test/render-app';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { fakeConfiguration } from '#/platform/src/configuration/fake';
import { fakeFeatureFlagClient } from '#/platform/src/feature-flag-client/fake';
import { keyValueStore } from '#/platform/src/key-value-store';
import { fakeLinks } from '#/platform/src/links/fake';
import { Routes } from '#/services/src/routes';
import { logIn, logOut } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderApp } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { accountById } from '../../../../../../local-backend/src/people/accounts';
import { TERMS_VERSION } from '../../../../../../local-backend/src/people/people';
import { issueLogin } from '../../../../../../local-backend/src/people/tokens';
import { getLoginService } from '../../../services/live-services';
import { dispatchConfirmLoginSuccess } from '../../../services/login/report-login';

const TABS = Routes.MainScreenTabsMenu;
const SET_FLAG = 'PATCH /main/api/v2/users/me';

async function prepare(person: string, ...beginnings: string[]) {
  for (const beginning of beginnings) await backend.control(`POST /people/${person}/${beginning}`);
  await logIn(person);
}

const startAgain = () => settle(() => getLoginService()?.login(true, false));

test('the urgent-care welcome gives way to its chat, and shows once', async () => {
  await prepare('ben', 'web-urgent-care');
  await renderApp();
  await press(await screen.findByText('Start a chat'));
  expect(openScreens()).toEqual([TABS, Routes.AppChat]);
  await startAgain();
  expect(openScreens()).toEqual([TABS]);
});

test('a campaign does not take the place of the chat that a link opened', async () => {
  await prepare('ana', 'web-campaign');
  fakeLinks.initialURL = 'invalid.zelk.redurivore://?launch_chat=true&chat_id=chat-closed';
  await renderApp();
  expect(NavService.getCurrentRoute()?.params).toEqual({ chatId: 'chat-closed' });
  await startAgain();
  expect(NavService.getCurrentRoute()?.params).toMatchObject({ subject: 'behavioral_health' });
});

test('a welcome that fails holds up no other prompt', async () => {
  await prepare('ben', 'web-urgent-care', 'new-terms');
  backend.fail(SET_FLAG);
  await renderApp();
  expect(openScreens()).toEqual([TABS, Routes.QuestionConsent]);
});

test.each([
  ['web-urgent-care', SET_FLAG],
  ['new-terms', 'GET /accounts/legalAgreement/*/required'],
] as const)('%s shows nothing after a logout', async (beginning, request) => {
  await prepare('ben', beginning);
  const release = backend.hold(request);
  await renderApp();
  expect(openScreens()).toEqual([TABS]);
  await logOut();
  const loggedOut = openScreens();
  await release();
  expect(openScreens()).toEqual(loggedOut);
});

test('new terms stay until the backend has them, and the agreements follow', async () => {
  fakeFeatureFlagClient.set('enable-home-tab-tos', true);
  await prepare('ben', 'new-terms');
  await renderApp();
  backend.fail(SET_FLAG, 500, { times: 1 });
  await press(await screen.findByTestId('tos.accept'));
  expect(openScreens()).toEqual([TABS, Routes.PopupModal]);
  expect(fakeAlerts.open).toMatchObject([{ title: 'Something went wrong...' }]);
  await press(screen.getByTestId('tos.accept'));
  expect(openScreens()).toEqual([TABS, Routes.QuestionConsent]);

  await press(await screen.findByTestId('informedConsent-check-box-group'));
  await press(screen.getByTestId('noticeOfPrivacyPractices-check-box-group'));
  await press(screen.getByTestId('consent_question'));
  expect(openScreens()).toEqual([TABS]);
  await startAgain();
  expect(openScreens()).toEqual([TABS]);
});

async function comesBack(person: string): Promise<void> {
  const login = await issueLogin(person, 'drelm_app');
  await settle(() => dispatchConfirmLoginSuccess(login));
  await startAgain();
}

test('terms count as accepted by whoever accepted them on this device, and by nobody else', async () => {
  fakeFeatureFlagClient.set('enable-home-tab-tos', true);
  await prepare('ana', 'new-terms');
  await renderApp();
  const mend = backend.fail(SET_FLAG);
  await press(await screen.findByTestId('tos.accept'));
  mend();
  await logOut();

  await backend.control('POST /people/ben/new-terms');
  await comesBack('ben');
  expect(screen.getByTestId('tos.accept')).toBeOnTheScreen();
  expect(accountById('ben')?.user.flags.saw_tos_version).toBe('0');
  await logOut();

  await comesBack('ana');
  expect(screen.queryByTestId('tos.accept')).toBeNull();
  expect(accountById('ana')?.user.flags.saw_tos_version).toBe(TERMS_VERSION);
});

test('Pravel asks about notifications until it has an answer', async () => {
  fakeConfiguration.switchEdition('pravel');
  await prepare('ben');
  await renderApp();
  await screen.findByText('Notify me');
  await startAgain();
  expect(await keyValueStore.getItem('DID_ACCEPT_NOTIFICATIONS')).toBeNull();
  await press(await screen.findByText('Not now'));
  await startAgain();
  expect(screen.queryByText('Notify me')).toBeNull();
});

test('a visit booked on the website is shown once, and the way on from it is its chat over the tabs', async () => {
  fakeFeatureFlagClient.set('scheduling-on-web-v2', true);
  await prepare('ben', 'web-appointment');
  await renderApp();
  await screen.findByText('Sore throat');
  await press(screen.getByText('Continue'));
  expect(openScreens()).toEqual([Routes.MainScreenTabsMenu, Routes.AppChat]);
  await startAgain();
  expect(openScreens()).toEqual([Routes.MainScreenTabsMenu]);
});
