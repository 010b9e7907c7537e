import { act, fireEvent, screen } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { openScreens, renderApp } from '#/navigation/src/test/render-app';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { fakeDevice } from '#/platform/src/device/fake';
import { fakeWebView } from '#/platform/src/web-view/fake';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { provideContent } from '#/services/src/testing/provide-content';
import { provideService } from '#/services/src/testing/provide-service';
import { settle } from '#/testing/src/settle';
import { configuration } from '#/utils/src/configuration/configuration';
import { initAccountServiceClient } from '#/vadaderovuz/src/accounts-service';
import { SmallPopupModal } from '#/zelkui/src/small-popup-modal/small-popup-modal';
import { Themed } from '#/zelkui/src/test/themed';
import { analyticsSession } from '../../analytics/background/analytics-session';
import { network } from '../../routers/test/network';
import { deactivateAppLoginLock, init as initLoginLock } from '../../services/idle/login-lock';
import { store } from '../../store/store';
import { tokens } from '../../utils/encryption-manager/tokens';
import { PellorLogin } from './pellor-login';
import { PellorTOS } from './pellor-tos';

const ASSOCIATE = '/pellor_associate';
const Plain = () => null;
const onDone = jest.fn();
initAccountServiceClient({ baseUrl: 'http://accounts.invalid' });
provideService(Ids.UserProvider, { userId: 'ana' });
initLoginLock();
afterEach(deactivateAppLoginLock);

beforeEach(async () => {
  jest.clearAllMocks();
  fakeAlerts.reset();
  fakeDevice.reset();
  fakeWebView.reset();
  provideContent();
  configuration.set('ZELK_HEALTH_PLAN_HOSTS', 'pellor.invalid');
  network.reset({ '/account/refresh': { accessToken: 'renewed', refreshToken: 'r' } });
  await tokens.setAccountsTokens('access', 'refresh');
  await renderApp(
    {
      [Routes.MainScreenTabsMenu]: { component: Plain },
      [Routes.PellorTOS]: { component: PellorTOS },
      [Routes.PellorLogin]: { component: PellorLogin },
      [Routes.SmallPopupModal]: { component: SmallPopupModal, metadata: { isTransparentModal: true } },
    },
    Themed,
  );
  provideService(Ids.Analytics, {
    setContext: () => {},
    shouldOverrideGeo: async () => false,
    trackButtonPress: async () => {},
    trackFunnelEvent: async () => {},
    trackScreenView: async () => {},
  });
  await act(async () => NavService.navigate(Routes.PellorTOS, { onDone }));
  await act(async () => fireEvent.press(screen.getByRole('checkbox')));
  await act(async () => fireEvent.press(screen.getByTestId('tos_approve_button')));
});

/** The plan's last page loads. */
const end = (result: Record<string, string>, host = 'pellor.invalid') => {
  const query = new URLSearchParams({ provider: 'pellor', method: 'postMessage', ...result });
  return act(async () => {
    fakeWebView.load(fakeWebView.shown?.uri ?? '');
    fakeWebView.load(`https://${host}/done?${query}`);
    await settle();
  });
};
const action = () => new URL(fakeWebView.shown?.uri ?? '').searchParams.get('associateWithMe');

test('a member agrees, logs in at their plan, and is back where they came from', async () => {
  expect(action()).toBe('access');
  await act(async () => fakeWebView.load('https://pellor.invalid/login?provider=pellor'));
  expect(openScreens()).toHaveLength(3);
  let behind: string[] | undefined;
  onDone.mockImplementation(() => {
    behind = openScreens();
  });
  const release = network.hold(ASSOCIATE);
  await end({ member: '7' });
  await end({ member: '7' });
  await act(async () => {
    release();
    await settle();
  });
  expect(network.requests.filter((path) => path === ASSOCIATE)).toHaveLength(1);
  expect(onDone).toHaveBeenCalledTimes(1);
  expect(behind).toEqual([Routes.MainScreenTabsMenu]);
  expect(store.getState().user).toMatchObject({ isPellorLoggedIn: true });
});

test('the plan learns which phone it is, where the phone tells', async () => {
  const told = new URL(fakeWebView.shown?.uri ?? '').searchParams.get('e') ?? '';
  expect(JSON.parse(atob(told))).toEqual({
    device: { ip: '02:00:00:00:00:00', model: 'iPhone 16', systemName: 'iOS', systemVersion: '18.5' },
    session: { id: analyticsSession.get().id },
  });
  fakeDevice.become({ model: '' });
  await end({ error: 'drelmpy_token_expired' });
  expect(fakeWebView.shown?.uri).not.toContain('&e=');
});

test('a page that was opened with an old token starts again with a new one', async () => {
  await end({ error: 'drelmpy_token_expired' });
  expect(action()).toBe('renewed');
  await end({ member: '7' });
  expect(onDone).toHaveBeenCalledTimes(1);
});

test('a page of others does not speak for the plan', async () => {
  await end({ member: '7' }, 'elsewhere.invalid');
  await act(async () => fakeWebView.load('https://pellor.invalid/login'));
  await act(async () => fakeWebView.load('https://pellor.invalid/done?provider=pellor&method=postMessage&member=7'));
  expect(onDone).not.toHaveBeenCalled();
  await act(async () => fakeAlerts.press('Try again'));
  await end({ member: '7' });
  expect(onDone).toHaveBeenCalledTimes(1);
});

test('whoever leaves the plan is not connected', async () => {
  await end({ error: 'left', isLogicalError: 'no' });
  expect(openScreens()).toEqual([Routes.MainScreenTabsMenu]);
  expect(onDone).not.toHaveBeenCalled();
});

test.each([
  ['the plan refuses', () => end({ error: 'blocked' }), async () => fakeAlerts.press('Try again')],
  [
    'the connection breaks',
    async () => {
      network.isDown = true;
      await end({ member: '7' });
      network.isDown = false;
    },
    async () => fakeAlerts.press('Try again'),
  ],
  [
    "the plan's account is somebody else's",
    () => end({ error: 'other_user', isConflicting: 'true' }),
    async () => fireEvent.press(screen.getByTestId('pellor.on_conflict_tryagain')),
  ],
])('when %s, the next attempt counts', async (_, fail, tryAgain) => {
  const first = fakeWebView.shown?.uri;
  await fail();
  expect(onDone).not.toHaveBeenCalled();
  await act(tryAgain);
  expect(fakeWebView.shown?.uri).not.toBe(first);
  await end({ member: '7' });
  expect(onDone).toHaveBeenCalledTimes(1);
});
