import { act } from '@testing-library/react-native';
import { init as initMainClient } from '#/drelmpy-http-api-client/src/client';
import { NavService } from '#/navigation/src/nav-service';
import { openScreens, renderApp } from '#/navigation/src/test/render-app';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { fakeAppState } from '#/platform/src/app-state/fake';
import { fakeConfiguration } from '#/platform/src/configuration/fake';
import { engagement, fakeEngagement } from '#/platform/src/engagement/fake';
import { fakeKeyValueStore } from '#/platform/src/key-value-store/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { provideContent } from '#/services/src/testing/provide-content';
import { provideService } from '#/services/src/testing/provide-service';
import { settle } from '#/testing/src/settle';
import { Emitter, EVENT_LOGIN_DID_START } from '#/utils/src/events/events';
import { GenericPopup } from '#/zelkui/src/generic-popup/generic-popup';
import { Themed } from '#/zelkui/src/test/themed';
import { setUserData } from '../../actions/user/user-actions';
import { network } from '../../routers/test/network';
import { store } from '../../store/store';
import { drelmContentful } from '../../utils/contentful/content-store';
import { tokens } from '../../utils/encryption-manager/tokens';
import { logout } from '../../utils/logout/logout';
import { provideLoginService } from '../live-services';
import { finalizeOnboarding } from './finalize-onboarding';
import { navigateToDirectOnboarding } from './start-onboarding';
import { TOS_SHOWN_VERSION } from './terms-gate';

const REGISTER = '/api/v2/users';
const RELEASE_PHONE = '/users/authenticated/login_phone';
const Plain = () => null;

const root = { login: jest.fn(), logout: jest.fn() };
provideLoginService(root);
provideService(Ids.ChatExternals, { notifyException: () => {} });
provideService(Ids.UserProvider, { userId: undefined });
provideService(Ids.Pubnub, { deinit: () => {} });
Container.registerProvider(Ids.Appboy, () => engagement);
initMainClient({ baseUrl: 'http://backend.invalid' }, { isBot: false, locale: 'en-US', os: 'ios' });
drelmContentful.isComplementaryAvailable = true;

beforeEach(async () => {
  fakeConfiguration.switchEdition('wendril');
  fakeAppState.change('background');
  fakeAlerts.reset();
  fakeKeyValueStore.reset();
  provideContent();
  network.reset({
    [REGISTER]: { _id: 'visitor', access_token: 'a', refresh_token: 'r' },
    '/users': { token: 'claim' },
    '/api/v2/users/authenticated/associate_identity': { access_token: 'ia', refresh_token: 'ir' },
  });
  await renderApp(
    {
      [Routes.Welcome]: { component: Plain },
      [Routes.WelcomeChat]: { component: Plain },
      [Routes.UnifiedLogin]: { component: Plain },
      [Routes.GenericPopup]: { component: GenericPopup, metadata: { isTransparentModal: true } },
    },
    Themed,
  );
  provideService(Ids.Analytics, {
    setContext: () => {},
    setUserIdentity: async () => {},
    shouldOverrideGeo: async () => false,
    trackAppEvent: async () => {},
    trackFunnelEvent: async () => {},
    trackScreenView: async () => {},
  });
  await act(logout);
  jest.clearAllMocks();
});

/** Tells when the onboarding has come to its end. */
async function start(options?: Parameters<typeof navigateToDirectOnboarding>[0]) {
  const run = { isOver: false };
  await act(async () => {
    void navigateToDirectOnboarding(options).then(() => {
      run.isOver = true;
    });
    await settle();
  });
  return run;
}

const settled = () => act(() => settle());

test('a visitor becomes a user, answers, and is in the app', async () => {
  const run = await start({ units: 'metric' });
  expect(openScreens()).toEqual([Routes.Welcome, Routes.WelcomeChat]);
  expect(store.getState().user._id).toBe('visitor');
  expect([tokens.getAccountsTokens().accessToken, tokens.getIdentityTokens().accessToken]).toEqual(['a', 'ia']);

  expect(await start()).toEqual({ isOver: true });
  expect(network.requests.filter((path) => path === REGISTER)).toHaveLength(1);

  store.dispatch(setUserData({ name: ' Rosa Lind', profile: { gender: 'female' } }));
  finalizeOnboarding({ searchOnMount: false });
  await settled();
  expect(run.isOver).toBe(true);
  expect(fakeEngagement.attributes).toMatchObject({ firstName: 'Rosa', gender: 'f', birth_year: null });
  expect(root.login.mock.calls).toEqual([[false, true, { searchOnMount: false }]]);
  expect(network.requests).not.toContain(RELEASE_PHONE);
});

test.each([
  ['a visitor leaves their number free', undefined, true, 0],
  ['a member whose account lacks something is logged out', { userId: 'chloe', userMissingPLMData: true }, false, 1],
])('without an answer %s', async (_, options, isReleased, logouts) => {
  const run = await start(options);
  await act(async () => NavService.back());
  await settled();
  expect(run.isOver).toBe(true);
  expect(network.requests.includes(RELEASE_PHONE)).toBe(isReleased);
  expect(root.logout).toHaveBeenCalledTimes(logouts);
});

test('a login meanwhile is the end of it, and may begin one of its own', async () => {
  const first = await start();
  act(() => void Emitter.emit(EVENT_LOGIN_DID_START));
  await settled();
  expect(first.isOver).toBe(true);

  const second = await start({ userId: 'chloe', userMissingPLMData: true });
  expect(second.isOver).toBe(false);
  await act(logout);
  await settled();
  expect(second.isOver).toBe(true);
  // The number would be that of the member who has logged in.
  expect(network.requests).not.toContain(RELEASE_PHONE);
});

test('a visitor who does not wait is not called back', async () => {
  const release = network.hold(REGISTER);
  const run = await start();
  await act(async () => NavService.navigate(Routes.UnifiedLogin, { onLoginSuccess: async () => {} }));
  release();
  await settled();
  expect(run.isOver).toBe(true);
  expect(openScreens()).toEqual([Routes.Welcome, Routes.UnifiedLogin]);
});

test('a visitor who can not be registered is told so, and may give up or try again', async () => {
  network.isDown = true;
  const run = await start();
  fakeAlerts.press('Cancel');
  await settled();
  expect(run.isOver).toBe(true);
  expect(openScreens()).toEqual([Routes.Welcome]);

  await start();
  network.isDown = false;
  fakeAlerts.press('Try again');
  await settled();
  expect(openScreens()).toEqual([Routes.Welcome, Routes.WelcomeChat]);
});

test('terms that this phone has accepted are not asked for again just after a logout', async () => {
  fakeConfiguration.reset();
  fakeKeyValueStore.items.set(TOS_SHOWN_VERSION, '7');
  network.replies['/api/v2/client_config'] = { tos: { version: '7' }, nopp: { version: '3' } };
  await start();
  expect(openScreens()).toEqual([Routes.Welcome, Routes.WelcomeChat]);
});

test.each([
  ['refuses the terms does not stay', () => {}, 1],
  ['logs in over the terms of another stays', () => Emitter.emit(EVENT_LOGIN_DID_START), 0],
])('a member who %s logged in', async (_, meanwhile, logouts) => {
  fakeConfiguration.reset();
  const run = await start({ userId: 'chloe', userMissingPLMData: true });
  expect(openScreens()).toEqual([Routes.Welcome, Routes.GenericPopup]);
  meanwhile();
  await act(async () => NavService.back());
  await settled();
  expect(run.isOver).toBe(true);
  expect(root.logout).toHaveBeenCalledTimes(logouts);
  expect(openScreens()).not.toContain(Routes.WelcomeChat);
});
