import { act, render } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { init as initMainClient } from '#/drelmpy-http-api-client/src/client';
import { NavService } from '#/navigation/src/nav-service';
import { NavigationContainer } from '#/navigation/src/navigation-container';
import { RootNavigator } from '#/navigation/src/root-navigator';
import { openScreens } from '#/navigation/src/test/render-app';
import { fakeAppState } from '#/platform/src/app-state/fake';
import { fakeDevice } from '#/platform/src/device/fake';
import { fakeFeatureFlagClient } from '#/platform/src/feature-flag-client/fake';
import { fakeFiles } from '#/platform/src/files/fake';
import { fakeKeyValueStore, keyValueStore } from '#/platform/src/key-value-store/fake';
import { fakeLayoutDirection } from '#/platform/src/layout-direction/fake';
import { fakeLinks } from '#/platform/src/links/fake';
import { fakeLiveChannel } from '#/platform/src/live-channel/fake';
import { fakePushNotifications } from '#/platform/src/push-notifications/fake';
import { sharedSession } from '#/platform/src/shared-session';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { provideService } from '#/services/src/testing/provide-service';
import { PubNubManager } from '#/utils/src/live-messaging/pubnub-manager';
import { setStoredLanguage } from '#/utils/src/locale/stored-language';
import { memberProvider } from '#/utils/src/members/member-provider';
import { initAccountServiceClient } from '#/vadaderovuz/src/accounts-service';
import { Themed } from '#/zelkui/src/test/themed';
import { clear } from '../actions/auth';
import { setChats } from '../actions/chats';
import { completeOnboarding } from '../actions/onboarding';
import { setIdentityData, setUserData } from '../actions/user/user-actions';
import type { UrlHandler } from '../controllers/links/app-url-controller';
import { loggedInUrlHandlers } from '../controllers/links/handlers/sets/logged-in';
import { loggedOutUrlHandlers } from '../controllers/links/handlers/sets/logged-out';
import { loggedInNotificationHandlers } from '../controllers/notifications/handlers/sets/logged-in';
import { getAccountCreatedService, getLoginLockService, getLoginService } from '../services/live-services';
import { store } from '../store/store';
import { init as registerContent } from '../utils/contentful/content-provider';
import { tokens } from '../utils/encryption-manager/tokens';
import { unfinishedLogin } from '../utils/login/unfinished-login';
import { logout } from '../utils/logout/logout';
import { RootRouter } from './root-router';
import { network } from './test/network';

registerContent();
provideService(Ids.ChatExternals, { notifyException: () => {} });
provideService(Ids.UserProvider, { userId: 'ana' });
provideService(Ids.Algolia, { clearCachedIntents: () => {} });
provideService(Ids.EncryptionManager, { setEncryptionPublicKey: () => {} });
provideService(Ids.SignupPhoneUtil, { navigateToLogin: () => NavService.navigate(Routes.SignupLoginWizard) });
Container.registerProvider(Ids.AsyncStorage, () => keyValueStore);
Container.registerProvider(Ids.Pubnub, () => new PubNubManager(), { lifetime: 'singleton' });
const analytics = provideService(Ids.Analytics, {
  setContext: jest.fn(),
  setUserIdentity: jest.fn().mockResolvedValue(undefined),
  shouldOverrideGeo: async () => false,
  trackAppEvent: jest.fn(),
  trackNotificationEvent: jest.fn(),
  trackPushNotificationChecked: jest.fn(),
  trackScreenView: jest.fn(),
});
initMainClient({ baseUrl: 'http://backend.invalid' }, { isBot: false, locale: 'en-US', os: 'ios' });
initAccountServiceClient({ baseUrl: 'http://backend.invalid' });

let router: RootRouter;

const Phone = () => (
  <Themed>
    <Provider store={store}>
      <NavigationContainer onReady={() => router.getInteractor().loading()}>
        <RootNavigator initialRouteName={Routes.Loader} />
      </NavigationContainer>
    </Provider>
  </Themed>
);

/** Links and notifications that reached a phase. */
let heard: string[] = [];
const hearing = (phase: string): UrlHandler => ({
  isApplicable: () => true,
  apply: (url) => heard.push(`${phase}: ${url}`),
});
loggedInUrlHandlers.push(hearing('logged in'));
loggedOutUrlHandlers.push(hearing('logged out'));
loggedInNotificationHandlers.splice(0, Infinity, {
  isApplicable: ({ type }) => type === 'launch_chat',
  apply: ({ chatId }) => heard.push(`logged in: chat ${chatId}`),
});

/** The page that ends the session in the browser, too, opens above the welcome screen. */
const LOGGED_OUT = [Routes.Welcome, Routes.SSOLogout];

/** Asked for anew each time, as long as the place isn't known. */
const REGION = '/api/v1/region/by-ip';
const members = [
  { id: 'ana', name: 'Ana', is_main_member: true },
  { id: 'leo', name: 'Leo' },
];

/** A clinician reads along, so its messages come live. */
const sharedChat = {
  id: '7',
  type: 'intake',
  subject: 'cough',
  unread_messages: 0,
  shared_to_doctor: true,
  chief_case_id: '8',
};

beforeEach(async () => {
  jest.useFakeTimers();
  network.reset({
    '/pubkey': '',
    [REGION]: { country: 'ZZ' },
    '/api/v2/members': { members },
    '/api/v2/client_config': { tos: { version: '7' }, nopp: {} },
    '/api/v2/users/authenticated/pubnub-key': { subscribe_key: 'sub', auth_key: 'auth' },
  });
  fakeFiles.reset();
  fakeKeyValueStore.reset();
  fakeAppState.change('active');
  fakeFeatureFlagClient.flags = {};
  heard = [];
  jest.clearAllMocks();
  store.dispatch(clear());
  memberProvider.clear();
  await tokens.clearTokens();
  fakeLinks.reset();
  fakePushNotifications.reset();
  router = new RootRouter();
  router.activate();
  for (const route of [Routes.Welcome, Routes.SignupLoginWizard, Routes.MainScreenTabsMenu]) {
    NavService.registerScreen(route, () => <Text>{route}</Text>);
  }
});

afterEach(() => {
  router.deactivate();
  jest.useRealTimers();
});

async function beLoggedIn() {
  store.dispatch(setUserData({ _id: 'ana', member_id: 'ana', name: 'Ana' }));
  store.dispatch(setIdentityData({ login_email: 'ana@example.com' }));
  store.dispatch(completeOnboarding(false));
  await tokens.setAccountsTokens('access', 'refresh');
}

const pass = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

async function startApp() {
  render(<Phone />);
  await pass(0);
}

test('a member who is still logged in comes to the tabs, with what arrived on the way', async () => {
  await beLoggedIn();
  await startApp();
  fakeLinks.receive('zelk://care');
  fakePushNotifications.receive({ data: { type: 'launch_chat', chatId: '7' } });
  await pass(999);
  expect(openScreens()).toEqual([Routes.Loader]);
  await pass(1);
  expect(openScreens()).toEqual([Routes.MainScreenTabsMenu]);
  expect(heard).toEqual(['logged in: zelk://care', 'logged in: chat 7']);
  expect(store.getState().user.settings.config?.tos.version).toBe('7');
  expect(fakeKeyValueStore.items.get('LOGGED_IN_STATUS')).toBe('LOGGED_IN');
});

test('what arrives between the loading and the tabs is answered once, and not again by a later phase', async () => {
  await beLoggedIn();
  const release = network.hold('/api/v2/members');
  await startApp();
  await pass(1000);
  fakeLinks.receive('zelk://care');
  fakePushNotifications.receive({ data: { type: 'launch_chat', chatId: '7' } });
  expect(heard).toEqual([]);
  release();
  await pass(0);
  fakeLinks.receive('zelk://home');
  fakePushNotifications.receive({ data: { type: 'launch_chat', chatId: '8' } });
  getLoginService()?.login(true, true);
  await pass(0);
  expect(heard).toEqual(['logged in: zelk://care', 'logged in: chat 7', 'logged in: zelk://home', 'logged in: chat 8']);
});

test('a link that arrives during a logout is answered when the app is ready for somebody new', async () => {
  await beLoggedIn();
  await startApp();
  await pass(1000);
  const release = network.hold(REGION);
  await act(async () => {
    const loggedOut = logout();
    fakeLinks.receive('zelk://care');
    await loggedOut;
  });
  expect(heard).toEqual([]);
  release();
  await pass(0);
  expect(heard).toEqual(['logged out: zelk://care']);
});

test('a login that the app did not live to end opens the tabs at the next start', async () => {
  await unfinishedLogin.note();
  await tokens.setAccountsTokens(`.${btoa('{"identity":"ana"}')}.`, 'refresh');
  const ana = { _id: 'ana', name: 'Ana', profile: { gender: 'female', dob: '1987-03-04' }, flags: {} };
  Object.assign(network.replies, { '/api/v2/users/authenticated': ana, '/api/v2/homepage': { cases: [] } });
  await startApp();
  await pass(1000);
  expect(openScreens()).toEqual([Routes.MainScreenTabsMenu]);
});

test.each([
  ['a member', beLoggedIn, Routes.MainScreenTabsMenu],
  ['somebody else', async () => {}, Routes.Welcome],
])('without a network %s still gets further than the loader', async (_, prepare, route) => {
  await prepare();
  network.isDown = true;
  await startApp();
  await pass(1000);
  expect(openScreens()).toEqual([route]);
  fakeLinks.receive('zelk://care');
  expect(heard).toEqual([`${route === Routes.Welcome ? 'logged out' : 'logged in'}: zelk://care`]);
});

test('a member who opened the app without a network has the family and the live messages when it is back', async () => {
  await beLoggedIn();
  store.dispatch(setChats([sharedChat]));
  network.isDown = true;
  await startApp();
  await pass(60_000);
  expect(memberProvider.activeMember).toBeUndefined();
  network.isDown = false;
  await pass(60_000);
  expect(memberProvider.activeMember?.id).toBe('ana');
  expect(fakeLiveChannel.clients.at(-1)?.channels).toContain('ana.7');
  expect(store.getState().user.settings.config?.tos.version).toBe('7');
});

test('one request for the family that fails delays it, and the account holder is active then', async () => {
  await beLoggedIn();
  network.refused.add('/api/v2/members');
  await startApp();
  await pass(1000);
  expect(openScreens()).toEqual([Routes.MainScreenTabsMenu]);
  network.refused.clear();
  await pass(2000);
  expect(memberProvider.activeMember?.id).toBe('ana');
});

test('a family that comes late is not asked for again', async () => {
  await beLoggedIn();
  const release = network.hold('/api/v2/members');
  await startApp();
  await pass(11_500);
  expect(openScreens()).toEqual([Routes.MainScreenTabsMenu]);
  release();
  await pass(60_000);
  expect(memberProvider.activeMember?.id).toBe('ana');
  expect(network.requests.filter((path) => path === '/api/v2/members')).toHaveLength(1);
});

test('a service that stays down holds up none of the later steps, and is left alone after the logout', async () => {
  await beLoggedIn();
  network.isDown = true;
  await startApp();
  await pass(1000);
  expect(analytics.trackPushNotificationChecked).toHaveBeenCalledTimes(1);
  await act(logout);
  network.isDown = false;
  network.requests = [];
  await pass(120_000);
  expect(network.requests).not.toContain('/api/v2/members');
  expect(memberProvider.activeMember).toBeUndefined();
});

test.each(['/api/v2/members', '/api/v2/client_config', '/api/v2/users/authenticated/pubnub-key'])(
  'a logout while the member phase waits for %s is the end of it',
  async (path) => {
    await beLoggedIn();
    await startApp();
    const release = network.hold(path);
    await pass(1000);
    await act(logout);
    expect(openScreens()).toEqual(LOGGED_OUT);
    network.requests = [];
    release();
    await pass(1000);
    expect(openScreens()).toEqual(LOGGED_OUT);
    fakeLinks.receive('zelk://care');
    expect(heard).toEqual(['logged out: zelk://care']);
    expect(getAccountCreatedService()).toBeUndefined();
    expect(fakeFeatureFlagClient.contexts.user).toBeUndefined();
    expect(network.requests).toEqual([]);
  },
);

test('a logout while the app loads leaves it on the welcome screen', async () => {
  await beLoggedIn();
  const release = network.hold('/pubkey');
  await startApp();
  await pass(1000);
  await act(logout);
  release();
  await pass(1000);
  expect(openScreens()).toEqual(LOGGED_OUT);
  expect(analytics.setUserIdentity).not.toHaveBeenCalled();
});

test('a session that ends while the start asks the other tabs leads to the goodbye', async () => {
  await beLoggedIn();
  const asked = jest.spyOn(sharedSession, 'opensBesideOthers').mockImplementationOnce(async () => {
    await logout();
    return false;
  });
  await startApp();
  await pass(5000);
  expect(asked).toHaveBeenCalledTimes(1);
  expect(openScreens()).toEqual(LOGGED_OUT);
});

test('of two logins in a row the second one counts, and answers each link once', async () => {
  await startApp();
  await pass(1000);
  await beLoggedIn();
  const release = network.hold('/api/v2/members');
  getLoginService()?.login(true, true);
  await pass(0);
  getLoginService()?.login(true, true);
  await pass(0);
  expect(openScreens()).toEqual([Routes.Welcome]);
  release();
  await pass(0);
  expect(openScreens()).toEqual([Routes.MainScreenTabsMenu]);
  fakeLinks.receive('zelk://care');
  expect(heard).toEqual(['logged in: zelk://care']);
  expect(analytics.setUserIdentity.mock.calls.filter(([, traits]) => !traits)).toEqual([['ana']]);
});

test('a login overtakes the phase in which nobody is logged in, and loses nothing to it', async () => {
  await startApp();
  await pass(1000);
  const release = network.hold(REGION);
  getLoginService()?.logout();
  await beLoggedIn();
  getLoginService()?.login(true, true);
  await pass(0);
  release();
  await pass(0);
  expect(memberProvider.activeMember?.id).toBe('ana');
  expect(fakeFeatureFlagClient.contexts.user?.key).toBe('user-ana');
  fakeLinks.receive('zelk://care');
  expect(heard).toEqual(['logged in: zelk://care']);
});

test('an app that was started in the background asks its questions when somebody looks at it', async () => {
  await beLoggedIn();
  fakeAppState.change('background');
  await startApp();
  await pass(1000);
  expect(openScreens()).toEqual([Routes.MainScreenTabsMenu]);
  expect(analytics.trackPushNotificationChecked).not.toHaveBeenCalled();
  fakeAppState.change('active');
  await pass(0);
  expect(analytics.trackPushNotificationChecked).toHaveBeenCalledTimes(1);
});

test('a live message brings the chats up to date', async () => {
  network.replies['/api/v2/homepage'] = { cases: [{ ...sharedChat, unread_messages: 2 }] };
  await beLoggedIn();
  store.dispatch(setChats([sharedChat]));
  await startApp();
  await pass(1000);
  fakeLiveChannel.push('ana.7', { id: 'live-1' });
  await pass(0);
  expect(store.getState().chatsNew.byId['7']?.unreadCount).toBe(2);
});

test('a version that is too old stays on the loader', async () => {
  await beLoggedIn();
  fakeFeatureFlagClient.flags['enable-forced-update'] = true;
  await startApp();
  await pass(5000);
  expect(openScreens()).toEqual([Routes.Loader]);
  expect(network.requests).not.toContain('/api/v2/client_config');
  expect(fakeKeyValueStore.items.get('@Drelm:FirstLaunchEventSent')).toBe('true');
});

test('what arrives while nobody is logged in waits for the next member, links excepted', async () => {
  await startApp();
  await pass(1000);
  fakeLinks.receive('zelk://care');
  fakePushNotifications.receive({ data: { type: 'launch_chat', chatId: '7' } });
  await beLoggedIn();
  getLoginService()?.login(true, true);
  await pass(0);
  expect(heard).toEqual(['logged out: zelk://care', 'logged in: chat 7']);
});

test('whoever leaves the app alone for too long has to sign in again', async () => {
  await beLoggedIn();
  await startApp();
  await pass(1000);
  const left = getLoginLockService()?.handleIdle();
  await act(async () => left);
  expect(tokens.hasTokens()).toBe(false);
  expect(openScreens()).toEqual([...LOGGED_OUT, Routes.SignupLoginWizard]);
});

// Minutes in front and behind other apps, in turn.
test.each([
  ['too soon after the start', [10, 6], false],
  ['away too shortly', [20, 4], false],
  ['away for long', [20, 5], true],
  ['away for long at last', [20, 2, 1, 6], true],
])('the app looks for news when it comes back: %s', async (_, minutes, isSynced) => {
  await startApp();
  await pass(1000);
  fakeFeatureFlagClient.flags['enable-forced-update'] = true;
  for (const [index, time] of minutes.entries()) {
    await pass(time * 60_000);
    await act(async () => fakeAppState.change(index % 2 ? 'active' : 'background'));
  }
  expect(openScreens()).toEqual(isSynced ? [Routes.Welcome, Routes.Syncer] : [Routes.Welcome]);
});

test("the app starts anew when the phone's language has become another one that it speaks", async () => {
  await startApp();
  await pass(1000);
  fakeFeatureFlagClient.flags['enable-phone-settings-language'] = true;
  await setStoredLanguage({ locale: 'en-US' });
  const reloads = [];
  for (const locale of ['en-GB', 'pt-BR', 'es-MX']) {
    fakeDevice.become({ locale });
    await act(async () => fakeAppState.change('active'));
    reloads.push(fakeLayoutDirection.reloads);
  }
  expect(reloads).toEqual([0, 0, 1]);
  fakeDevice.reset();
});
