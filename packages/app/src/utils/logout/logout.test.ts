import { NavService } from '#/navigation/src/nav-service';
import { fakeKeyValueStore } from '#/platform/src/key-value-store/fake';
import { fakePushNotifications } from '#/platform/src/push-notifications/fake';
import { Ids } from '#/services/src/ids';
import { provideService } from '#/services/src/testing/provide-service';
import { until } from '#/testing/src/until';
import { configuration } from '#/utils/src/configuration/configuration';
import { EVENT_RELEASE_ONBOARDING, waitOnce } from '#/utils/src/events/events';
import { requestLog } from '../../../../../local-backend/src/core/request-log';
import { endTokens } from '../../../../../local-backend/src/people/tokens';
import { setIdentityData, setUserData } from '../../actions/user/user-actions';
import { setLogoutHandler } from '../../api/logout-handler';
import { mix } from '../../api/mix';
import { dispatch, getState } from '../../store/store-holder';
import { around, signIn, startApp } from '../../workers/test/start-app';
import { tokens } from '../encryption-manager/tokens';
import { loadLastLoggedInStatus, setLastLoggedInStatus, wasLoggedIn } from './last-logged-in-status';
import { logout } from './logout';
import { logoutActively } from './logout-actively';

startApp();

const reset = jest.spyOn(NavService, 'reset').mockImplementation();
const navigate = jest.spyOn(NavService, 'navigate').mockImplementation();
const reminder = { date: new Date(), message: 'Take your pills' };

beforeEach(async () => {
  fakeKeyValueStore.reset();
  provideService(Ids.Pubnub, { deinit: () => {} });
  const login = await signIn('ana');
  await tokens.setAccountsTokens(login.access_token, login.refresh_token);
  await tokens.setIdentityTokens(login.identity_tokens.access_token, login.identity_tokens.refresh_token);
  dispatch(setUserData({ _id: 'ana' }));
  dispatch(setIdentityData({ login_phone: '+16175550111' }));
});

const revoked = () =>
  requestLog.current
    .filter(({ path, status }) => path.endsWith('_revoke') && status === 204)
    .map(({ headers }) => headers.authorization);

test('a logout leaves nothing of the member, on the phone or at the identity service', async () => {
  const { accessToken, refreshToken } = tokens.getIdentityTokens();
  // One waits for its date, the other is on the screen for the next person to read.
  fakePushNotifications.presented = [reminder, { message: 'Dr. Lee has written' }];
  fakePushNotifications.isRegistered = true;
  const released = waitOnce(EVENT_RELEASE_ONBOARDING);
  // Two reasons at once, a refused refresh and the person's own press, are one logout.
  await Promise.all([logout(), logout()]);
  await released;
  expect(getState().user._id).toBeUndefined();
  expect(tokens.hasTokens()).toBe(false);
  expect(fakePushNotifications).toMatchObject({ presented: [], isRegistered: false });
  expect(fakeKeyValueStore.items.get('@@DRELM/EPIC_SYNC_JOB_ID')).toBe('');
  expect(around.login.logout).toHaveBeenCalledTimes(1);
  expect(reset.mock.calls).toEqual([['welcome']]);
  expect(navigate).toHaveBeenCalledWith('sso_logout', { onLoginSuccess: expect.any(Function) });
  await until(() => revoked().length === 2);
  expect(revoked()).toEqual(expect.arrayContaining([accessToken, refreshToken]));
});

test.each([
  ['has begun nothing', () => tokens.clearTokens()],
  ['has left the first questions', () => dispatch(setIdentityData({ login_phone: undefined }))],
])('a visitor who %s and starts over is shown no goodbye', async (_, begin) => {
  await begin();
  navigate.mockClear();
  await logout();
  expect(reset).toHaveBeenCalledWith('welcome');
  expect(navigate).not.toHaveBeenCalled();
});

test('whatever fails, the rest is done, and the first failure is told', async () => {
  provideService(Ids.Pubnub, {
    deinit: () => {
      throw new Error('live messaging is stuck');
    },
  });
  fakeKeyValueStore.error = new Error('disk full');
  configuration.set('LOGOUT_URL', '');
  await expect(logout()).rejects.toThrow('live messaging is stuck');
  expect(tokens.hasTokens()).toBe(false);
  expect(around.login.logout).toHaveBeenCalledTimes(1);
  expect(reset).toHaveBeenCalledWith('welcome');
  expect(navigate).not.toHaveBeenCalled();
});

test('a refresh that is refused ends in one logout, which waits for nothing that waits for it', async () => {
  setLogoutHandler(logout);
  endTokens('access');
  endTokens('refresh');
  await expect(Promise.all([mix.fetchUserAsync(), mix.fetchUserAsync()])).rejects.toThrow('401');
  expect(around.login.logout).toHaveBeenCalledTimes(1);
  expect(tokens.hasTokens()).toBe(false);
});

test('the next start knows whether the member had logged out', async () => {
  expect(wasLoggedIn()).toBe(false);
  await setLastLoggedInStatus('LOGGED_IN');
  await logout();
  await loadLastLoggedInStatus();
  expect(wasLoggedIn()).toBe(true);
  await logoutActively();
  await loadLastLoggedInStatus();
  expect(wasLoggedIn()).toBe(false);
  expect(fakeKeyValueStore.items.get('LOGGED_IN_STATUS')).toBe('LOGGED_OUT');
});
