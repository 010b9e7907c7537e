import { setLocalValue } from '#/me/src/form-cache/me-form-cache-actions';
import { fakeEngagement } from '#/platform/src/engagement/fake';
import { fakeFeatureFlagClient } from '#/platform/src/feature-flag-client/fake';
import { fakeLayoutDirection } from '#/platform/src/layout-direction/fake';
import { fakePushNotifications } from '#/platform/src/push-notifications/fake';
import { settle } from '#/testing/src/settle';
import { until } from '#/testing/src/until';
import { endSession } from '#/utils/src/async/session-scope';
import { getStoredLanguage } from '#/utils/src/locale/stored-language';
import { faults } from '../../../../local-backend/src/core/faults';
import { requestLog } from '../../../../local-backend/src/core/request-log';
import { callApiNew } from '../actions/api';
import { clear, logout } from '../actions/auth';
import { setChats } from '../actions/chats';
import { dispatchCurrentUserWithFeedback } from '../actions/user/dispatch-current-user-with-feedback';
import { fetchUser, resetForNewUser, setChatSound, setUserData, updateUser } from '../actions/user/user-actions';
import { dispatch, getState } from '../store/store-holder';
import { tokens } from '../utils/encryption-manager/tokens';
import { setLanguage } from '../utils/locale/app-language';
import { around, signIn, startApp } from './test/start-app';

startApp();

beforeEach(async () => {
  dispatch(clear());
  setLanguage({ locale: 'en-US', gender: 'male' });
  const login = await signIn('ana');
  await tokens.setAccountsTokens(login.access_token, login.refresh_token);
  await tokens.setIdentityTokens(login.identity_tokens.access_token, login.identity_tokens.refresh_token);
  requestLog.current = [];
});

const turn = () => new Promise((resolve) => setTimeout(resolve, 0));
const sent = (path: string) => requestLog.current.filter((request) => request.path.endsWith(path));

test('a change of the user holds at once, is sent, and its own outcome is told', async () => {
  faults.current.push({ path: '/main/api/v2/users/me', status: 500, delay: 200, times: 1 });
  const failing = dispatchCurrentUserWithFeedback(dispatch, { name: 'Anna' });
  await until(() => sent('/users/me').length);
  // Saved while the first is still on its way.
  dispatch(setChatSound(false));
  await expect(dispatchCurrentUserWithFeedback(dispatch, { profile: { gender: 'female' } })).resolves.toBe(true);
  await expect(failing).resolves.toBe(false);
  expect(getState().user).toMatchObject({
    name: 'Anna',
    settings: { chat_sound: false },
    profile: { gender: 'female' },
  });
  expect(sent('/users/me').map(({ body }) => body)).toEqual(
    expect.arrayContaining([{ name: 'Anna' }, { settings: { chat_sound: false } }, { profile: { gender: 'female' } }]),
  );
});

test('an operation that does not exist fails like any other, and the next one runs', async () => {
  const states = ['start', 'success', 'failure'] as const;
  dispatch(callApiNew({ states, fnName: 'unheardOf' }));
  dispatch(callApiNew({ states, fnName: 'getUser', source: 'identity' }));
  await until(() => sent('/identity/api/v1/users/authenticated').length);
});

test('the user and the chats are brought up to date, unless the member leaves, is replaced or a reply fails', async () => {
  dispatch(fetchUser());
  await until(() => getState().chatsNew.order.length);
  expect(getState().user).toMatchObject({ _id: 'ana', identity_settings: { login_phone: '+16175550111' } });

  const replace = () => dispatch(resetForNewUser());
  const fail = () => faults.current.push({ path: '/main/api/v2/homepage', status: 500 });
  for (const leave of [endSession, replace, fail]) {
    dispatch(clear());
    requestLog.current = [];
    dispatch(fetchUser());
    leave();
    await until(() => sent('/homepage')[0]?.status);
    // The backend notes its reply before the app has read it.
    await settle();
    expect(getState().user._id).toBeUndefined();
  }
});

test("the app speaks the user's language, and lays itself out for it a little later", async () => {
  dispatch(updateUser({ profile: { gender: 'female' } }));
  await turn();
  await expect(getStoredLanguage()).resolves.toEqual({ locale: 'en-US', gender: 'female' });
  expect(around.analytics.trackButtonPress).not.toHaveBeenCalled();

  fakeLayoutDirection.isRTL = true;
  dispatch(updateUser({ settings: { locale: 'es-US' } }));
  await until(() => fakeEngagement.attributes.appLocale);
  await expect(getStoredLanguage()).resolves.toEqual({ locale: 'es-US', gender: 'female' });
  expect(around.analytics.trackButtonPress).toHaveBeenCalledWith('select_language', { locale: 'es-US' });
  expect(fakeEngagement.attributes.appLocale).toBe('es-US');
  expect(fakeLayoutDirection.isRTL).toBe(true);
  await until(() => !fakeLayoutDirection.isRTL);
});

test('the badge counts the unread messages where the flag and the person allow it', async () => {
  const unread = { id: 'a', type: 'intake', unread_messages: 3, chief_case_id: 'a' };
  fakePushNotifications.badge = 7;
  fakePushNotifications.permission = 'granted';
  dispatch(setChats([unread]));
  await turn();
  expect(fakePushNotifications.badge).toBe(7);

  fakeFeatureFlagClient.flags['enable-application-badge'] = true;
  dispatch(setChats([unread, { ...unread, id: 'b' }]));
  await turn();
  expect(fakePushNotifications.badge).toBe(6);
  dispatch(logout());
  await turn();
  expect(fakePushNotifications.badge).toBe(0);
});

test('the answers of a member who leaves go with them', () => {
  dispatch(
    setLocalValue({ memberId: '', questionId: 'smoker', answer: { value: 'never', invalidate_previous: true } }),
  );
  dispatch(logout());
  expect(getState().meFormCache.pending).toEqual([]);
});

test('analytics learn all traits of a new user, and then what changes', async () => {
  const { setUserIdentity } = around.analytics;
  fakePushNotifications.permission = 'blocked';
  dispatch(setUserData({ _id: 'someone new' }));
  dispatch(updateUser({ name: 'New' }));
  await turn();
  dispatch(updateUser({ name: 'Newer' }));
  setUserIdentity.mockRejectedValueOnce(new Error('offline'));
  dispatch(updateUser({ settings: { chat_sound: true } }));
  dispatch(updateUser({ settings: { chat_sound: false } }));
  await turn();
  expect(setUserIdentity.mock.calls).toEqual([
    ['someone new', { clinician_sound_on: true }],
    ['someone new', { push_enabled: false }],
    ['someone new', { clinician_sound_on: true }],
    ['someone new', { clinician_sound_on: false }],
  ]);
});
