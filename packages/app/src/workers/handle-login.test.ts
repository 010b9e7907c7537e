/*
 * Sends login results through the workers with the local backend answering, and checks the store,
 * the tokens, the stored language, the alerts and the logs along the way. A test stops a login
 * halfway by putting an unresolved promise into around.texts, and spoils replies by pushing
 * entries to faults.current. Failed logins wait on an alert, so those tests press its button
 * before they expect an end. The hook logs out first, so that no test starts with the member of
 * the one before.
 */
import { inspect } from 'node:util';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { fakeCrashReporter } from '#/platform/src/crash-reporter/fake';
import { fakeLayoutDirection } from '#/platform/src/layout-direction/fake';
import { fakeLogCollection } from '#/platform/src/log-collection/fake';
import { settle } from '#/testing/src/settle';
import { until } from '#/testing/src/until';
import { settleOnce } from '#/utils/src/async/settle-once';
import { EVENT_LOGIN_DID_FINISH, waitOnce } from '#/utils/src/events/events';
import { getStoredLanguage, setStoredLanguage } from '#/utils/src/locale/stored-language';
import { hasUnsentWords, keepUnfinished, unsentIn } from '#/utils/src/unfinished';
import type { LoginResult } from '#/wire/src/users';
import { faults } from '../../../../local-backend/src/core/faults';
import { setChats } from '../actions/chats';
import { dispatchCurrentUserWithFeedback } from '../actions/user/dispatch-current-user-with-feedback';
import { confirmLoginSuccess, fetchUser, setLocalNotificationSetting } from '../actions/user/user-actions';
import { dispatch, getState } from '../store/store-holder';
import { hasAccount } from '../store/user/user-selectors';
import { tokens } from '../utils/encryption-manager/tokens';
import { logout } from '../utils/logout/logout';
import { homepageOnLoginFinish } from './homepage-on-login-finish';
import { agrees, around, signIn, startApp } from './test/start-app';

startApp();

beforeEach(async () => {
  // Runs before the clearing, so that what this logout calls or shows is not counted in the test.
  await logout();
  jest.clearAllMocks();
  fakeAlerts.reset();
  fakeCrashReporter.reports = [];
});

/** What every login screen does with its tokens. */
function finishLogin(result: LoginResult): Promise<boolean> {
  // Listening after the dispatch is early enough, because the worker never announces an end before
  // its first await.
  dispatch(confirmLoginSuccess(result));
  homepageOnLoginFinish();
  return waitOnce(EVENT_LOGIN_DID_FINISH);
}

const PROFILE = '/accounts/user/*/profile';
/**
 * What the homepage listener passes to the login service. Comparing the whole list of calls with
 * [FRESH] also proves that the tab was opened exactly once.
 */
const FRESH = [true, true, { searchOnMount: false }];

test('a login takes the member in and opens the home tab', async () => {
  await expect(finishLogin(await signIn('ana'))).resolves.toBe(true);
  const { user, chatsNew } = getState();
  expect(user).toMatchObject({ _id: 'ana', name: 'Ana Rivera', completedOnboarding: true });
  expect(user.identity_settings.login_phone).toBe('+16175550111');
  expect(chatsNew.order.length).toBeGreaterThan(3);
  expect(around.login.login.mock.calls).toEqual([FRESH]);
  expect(around.analytics.setUserIdentity).toHaveBeenCalledWith('ana');
  await expect(getStoredLanguage()).resolves.toEqual({ locale: 'en-US', gender: 'female' });
});

test('a chat that can not be read costs only itself, and nobody the login', async () => {
  // Null and an entry without fields are the unreadable ones. Only the third can become a chat, so
  // the order must come out as knee alone.
  const cases = [null, {}, { id: 'knee', type: 'intake', subject: 'knee_pain' }];
  faults.current.push({ path: '/main/api/v2/homepage', status: 200, body: { cases } });
  await expect(finishLogin(await signIn('ana'))).resolves.toBe(true);
  expect(getState().chatsNew.order).toEqual(['knee']);
});

test('a member who has just logged in is no guest, also while the accounts service can not say how they did', async () => {
  faults.current.push({ path: PROFILE, status: 500 });
  await expect(finishLogin(await signIn('ana'))).resolves.toBe(true);
  expect(hasAccount(getState())).toBe(true);

  faults.current = [];
  dispatch(fetchUser());
  await until(() => getState().user.identity_settings.login_phone);
  faults.current.push({ path: PROFILE, status: 500 });
  // Emptied to make the end of the second refresh visible. That refresh stores the identity data
  // and the user before the chats, so once chats are back, the phone number has outlived a refresh
  // in which the profile failed.
  dispatch(setChats([]));
  dispatch(fetchUser());
  await until(() => getState().chatsNew.order.length);
  expect(getState().user.identity_settings.login_phone).toBe('+16175550111');
});

test('somebody without a birth date goes through the onboarding, which opens the app by itself', async () => {
  await setStoredLanguage({ locale: 'es-US', gender: 'male' });
  // finishLogin would wait for ever here, since a login that leads to the onboarding emits no
  // finish event.
  dispatch(confirmLoginSuccess(await signIn('chloe')));
  homepageOnLoginFinish();
  await until(() => around.onboard.mock.calls.length);
  expect(around.onboard).toHaveBeenCalledWith({ userId: 'chloe', userMissingPLMData: true });
  await expect(getStoredLanguage()).resolves.toMatchObject({ locale: 'es-US' });

  // Whoever logs in next opens the home tab once.
  const next = finishLogin(await signIn('ana'));
  // chloe is in the store by now, so ana's login takes the place of another member and has to be
  // agreed to.
  await agrees();
  await next;
  // A single call shows two things: the opening that chloe's login had pending was dropped, and
  // registering it both here and in the worker still leaves one listener.
  expect(around.login.login.mock.calls).toEqual([FRESH]);
});

// Missing flags must read as false and not as undefined; in the second row the numbers 3 and 1
// must come out as plain booleans.
test.each([
  [undefined, false, false],
  [{ saw_count_results: 3, seen_acute_behavioural_flow: 1 }, true, true],
])('a login reads from the flags %j what the member has seen', async (flags, reachedFirstIRR, hasNavigated) => {
  const body = { _id: 'ana', name: 'Ana', profile: { gender: 'female', dob: '1987-03-04' }, flags };
  faults.current.push({ method: 'GET', path: '/main/api/v2/users/*', status: 200, body });
  await expect(finishLogin(await signIn('ana'))).resolves.toBe(true);
  expect(getState().user).toMatchObject({ reachedFirstIRR, isNavigatedToPreHealthChat: hasNavigated });
});

test('a confirmation during a login is answered by the end of that login', async () => {
  const texts = settleOnce<void>();
  around.texts = texts;
  // ana's login is held at the texts when ben's confirmation arrives, so the worker leaves his
  // out. The one finish event then resolves both waits, with ana in the store.
  const logins = [finishLogin(await signIn('ana')), finishLogin(await signIn('ben'))];
  texts.resolve();
  await expect(Promise.all(logins)).resolves.toEqual([true, true]);
  expect(getState().user._id).toBe('ana');
  expect(around.login.login).toHaveBeenCalledTimes(1);
});

test('a second login takes the place of the first member, with nothing of theirs', async () => {
  await finishLogin(await signIn('ana'));
  dispatch(setLocalNotificationSetting(true, 'location'));

  const texts = settleOnce<void>();
  around.texts = texts;
  const { identity_tokens, ...ben } = await signIn('ben');
  const second = finishLogin({ ...ben, identity_tokens: { access_token: '', refresh_token: '' } });
  await agrees();
  // Ben's tokens are in while the texts still hold his login back. The checks that follow look at
  // this state between the two members.
  await until(() => tokens.getAccountsTokens().accessToken === ben.access_token);
  // Should the app be killed now, it must not start as Ana with Ben's tokens.
  expect(getState().user).toMatchObject({ completedOnboarding: false, identity_settings: {} });
  expect(getState().chatsNew.order).toEqual([]);
  // The page after a logout gives no pair for the identity service, which has to know him all the same.
  expect(tokens.getIdentityTokens()).toEqual(tokens.getAccountsTokens());

  texts.resolve();
  await expect(second).resolves.toBe(true);
  expect(getState().user._id).toBe('ben');
});

test("a logout during a login ends it, and the next login is nobody else's", async () => {
  const texts = settleOnce<void>();
  around.texts = texts;
  const login = finishLogin(await signIn('ana'));
  // The logout has to hit a login that already holds tokens, or finding none afterwards would
  // prove nothing.
  await until(() => tokens.hasTokens());
  await logout();
  await expect(login).resolves.toBe(false);
  expect(tokens.hasTokens()).toBe(false);

  // Ben's login gets a promise of its own, so that resolving the former one wakes ana's login
  // alone. Hers must then find its session over, and neither store her nor raise an alert.
  around.texts = settleOnce();
  const next = finishLogin(await signIn('ben'));
  await until(() => tokens.hasTokens());
  // Only now the first login hears from the backend.
  await settle(texts.resolve);
  expect(getState().user._id).toBeUndefined();
  expect(fakeAlerts.open).toEqual([]);

  around.texts.resolve();
  await expect(next).resolves.toBe(true);
  expect(getState().user._id).toBe('ben');
  expect(around.login.login.mock.calls).toEqual([FRESH]);
});

test.each(['/main/api/v2/users/*', '/main/api/v2/homepage'])(
  'a login that fails at %s says so, logs out, and keeps the words that wait since an expired one',
  async (path) => {
    keepUnfinished(unsentIn('chat'), { answer: 'I am allergic to penicillin' });
    faults.current.push({ path, status: 503 });
    const result = await signIn('ana');
    const login = finishLogin(result);
    await until(() => fakeAlerts.open.length);
    // giveUp logs out only once the alert is answered, so the tokens are still there before the
    // press and gone after it.
    expect(tokens.hasTokens()).toBe(true);
    expect(fakeCrashReporter.reports).toMatchObject([
      { details: { tags: { location: 'finalizeLogin' }, contexts: { user: { id: 'ana' } } } },
    ]);
    fakeAlerts.open.at(-1)?.buttons[0]?.onPress?.();
    await expect(login).resolves.toBe(false);
    expect(tokens.hasTokens()).toBe(false);
    expect(around.login.logout).toHaveBeenCalledTimes(1);
    expect(around.login.login).not.toHaveBeenCalled();
    // giveUp passes true to logout, and the words kept before the login have to come through that.
    expect(await hasUnsentWords()).toBe(true);
  },
);

test('logs and crash reports tell of failures, and nothing of the member', async () => {
  const result = await signIn('ana');
  // Emptied after the sign-in, so that the search covers only what is logged from the failing
  // login on.
  fakeLogCollection.lines = [];
  faults.current.push({ path: '/main/api/v2/*', status: 500, body: { answer: 'chest pain' } });
  const login = finishLogin(result);
  await until(() => fakeAlerts.open.length);
  const answers = { name: 'Ana Rivera', funnel_data: { complaint: 'chest pain' } };
  // A second failure, this time of a request that carries personal answers, so that more than the
  // login's own reporting is searched.
  await expect(dispatchCurrentUserWithFeedback(dispatch, answers)).resolves.toBe(false);
  fakeAlerts.open.at(-1)?.buttons[0]?.onPress?.();
  await login;

  const { reports, breadcrumbs, transactions } = fakeCrashReporter;
  // inspect stops at depth 2 by default and would print deeper values as [Object], where the
  // search could not find them.
  const told = inspect([fakeLogCollection.lines, reports, breadcrumbs, transactions], { depth: 9 });
  // Has to hold first: with nothing logged at all, the search for secrets would succeed without
  // meaning anything.
  expect(told).toContain('The login failed');
  // Two pairs make four tokens. The phone number below is searched without its +1, so it is found
  // with the prefix or without.
  const secrets = [result, result.identity_tokens].flatMap((pair) => [pair.access_token, pair.refresh_token]);
  for (const secret of [...secrets, 'Rivera', 'chest pain', '6175550111']) expect(told).not.toContain(secret);
});

test('tokens that can not be read end like any failed login', async () => {
  const broken = { access_token: 'no token', refresh_token: 'none' };
  const login = finishLogin({ ...broken, identity_tokens: broken });
  await until(() => fakeAlerts.open.length);
  fakeAlerts.open.at(-1)?.buttons[0]?.onPress?.();
  await expect(login).resolves.toBe(false);
});

test('a login that is answered with null fails aloud, and the next one works', async () => {
  // JSON.parse returns any, which gets null past the LoginResult type.
  const login = finishLogin(JSON.parse('null'));
  await until(() => fakeAlerts.open.length);
  fakeAlerts.open.at(-1)?.buttons[0]?.onPress?.();
  await expect(login).resolves.toBe(false);
  // Had the failure left isRunning set, this confirmation would be ignored and the wait would not
  // end.
  await expect(finishLogin(await signIn('ana'))).resolves.toBe(true);
});

test("the layout follows the member's language", async () => {
  await setStoredLanguage({ locale: 'he-IL', gender: 'female' });
  // Starts from right-to-left so that ana's en-US has something to change.
  fakeLayoutDirection.isRTL = true;
  await finishLogin(await signIn('ana'));
  // Polls because the direction follows the finish event only after the pause of 500 ms in
  // fitDeviceToUser.
  await until(() => !fakeLayoutDirection.isRTL);
});
