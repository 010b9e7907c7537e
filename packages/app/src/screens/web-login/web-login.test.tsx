/*
 * These tests drive the two web screens, UnifiedLoginScreen and SSOLogoutScreen, in a rendered app
 * with four routes, while configuration, web view and alerts are fakes. A test opens a route with
 * openScreen, reports page loads through the fake web view, and then reads the outcome from the
 * onLoginSuccess mock, the list of open screens or the view last shown. Fakes and mock are shared
 * by the module and reset before each test. The order of loads matters, since what an address does
 * depends on the pages before it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { WebViewScreen } from '#/common-components/src/web-view/web-view-screen';
import { NavService } from '#/navigation/src/nav-service';
import { openScreens, renderApp } from '#/navigation/src/test/render-app';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { fakeConfiguration } from '#/platform/src/configuration/fake';
import { fakeWebView } from '#/platform/src/web-view/fake';
import { Routes } from '#/services/src/routes';
import { provideContent } from '#/services/src/testing/provide-content';
import { configuration } from '#/utils/src/configuration/configuration';
import { Themed } from '#/zelkui/src/test/themed';
import { SSOLogoutScreen } from './sso-logout-screen';
import { UnifiedLoginScreen } from './unified-login-screen';

const START = 'http://localhost:4000/pages/account-ui/redurivore/login?client=native';
const HELP = 'https://help.zelk.invalid/faq';
const onLoginSuccess = jest.fn();
const Plain = () => null;

/**
 * The url is where the pages begin. Most callers leave it at START; a test may pass an address
 * with tokens instead, to make that one the beginning.
 */
async function openScreen(route: typeof Routes.UnifiedLogin | typeof Routes.SSOLogout, url = START) {
  await renderApp(
    {
      [Routes.Welcome]: { component: Plain },
      [Routes.UnifiedLogin]: { component: UnifiedLoginScreen },
      [Routes.SSOLogout]: { component: SSOLogoutScreen },
      [Routes.WebviewCard]: { component: WebViewScreen },
    },
    Themed,
  );
  await act(async () => NavService.navigate(route, { url, onLoginSuccess }));
}

/**
 * The event adds to what the view reports about the load, such as canGoBack. Waiting for act lets
 * the screen finish its updates before the next page comes.
 */
const load = (url: string, event = {}) => act(async () => fakeWebView.load(url, event));

beforeEach(() => {
  fakeConfiguration.reset();
  fakeWebView.reset();
  fakeAlerts.reset();
  // mockReset also drops the return value, so it is set again here. The promise never settles,
  // which keeps a login under way for the rest of the test, and nothing that would follow its end
  // can run.
  onLoginSuccess.mockReset().mockReturnValue(new Promise(() => {}));
  provideContent({ 'profile.support.faq.url': HELP });
});

const HERE = 'http://localhost:4000';
const pair = (access_token: string, refresh_token: string) => ({ access_token, refresh_token });
/**
 * The same two tokens at the top and under identity_tokens, as the addresses on
 * /auth/login/success yield them.
 */
const both = (access: string, refresh: string) => ({
  ...pair(access, refresh),
  identity_tokens: pair(access, refresh),
});

// The query goes before the fragment, but only as a pair: with access=a alone in the query, both
// tokens come from the fragment, as x and y. Values are decoded, so a%2B1 becomes a+1. Without
// tokens the login still succeeds, with empty strings. The path /api/authenticate/success fills
// the top pair only, and /api/account/session/tokens has four names of its own. A trailing slash,
// a capital letter or a host that isn't listed gives undefined, which means no login.
test.each([
  [`${HERE}/auth/login/success?access=a%2B1&refresh=r#access=x&refresh=y`, both('a+1', 'r')],
  [`${HERE}/auth/login/success?access=a#access=x&refresh=y`, both('x', 'y')],
  [`${HERE}/auth/login/success`, both('', '')],
  [`${HERE}/api/authenticate/success#access=x&refresh=y`, { ...pair('x', 'y'), identity_tokens: pair('', '') }],
  [
    `${HERE}/api/account/session/tokens?kat=a&krt=b&iat=c&irt=d`,
    { ...pair('a', 'b'), identity_tokens: pair('c', 'd') },
  ],
  ['https://sso.partner.invalid/auth/login/success#access=x&refresh=y', both('x', 'y')],
  [`${HERE}/auth/login/success/?access=a&refresh=r`, undefined],
  [`${HERE}/Auth/login/success?access=a&refresh=r`, undefined],
  ['https://elsewhere.invalid/auth/login/success?access=a&refresh=r', undefined],
])('%s', async (address, result) => {
  // Hosts are divided by a bar. The partner's host stands second, so its row in the table shows
  // that more than the first entry counts.
  configuration.set('ZELK_LOGIN_TOKEN_HOSTS', 'login.other.invalid|sso.partner.invalid');
  await openScreen(Routes.UnifiedLogin);
  await load(START);
  await load(address);
  expect(onLoginSuccess.mock.calls).toEqual(result ? [[result]] : []);
  // The form is gone as soon as a login has begun, although its promise is still open. Without a
  // result it must still be there.
  expect(!!screen.queryByTestId('unified_login')).toBe(!result);
});

test('the login finds nobody logged in on the web, whom only the page of the logout knows', async () => {
  await openScreen(Routes.UnifiedLogin);
  expect(fakeWebView.shown?.isPrivate).toBe(true);
  await openScreen(Routes.SSOLogout);
  // Undefined passes here as well as false.
  expect(fakeWebView.shown?.isPrivate).toBeFalsy();
});

/**
 * Both addresses have the form that logs somebody in. They differ in their tokens alone, so that a
 * test can tell whose login went through.
 */
const THEIRS = `${HERE}/auth/login/success?access=theirs&refresh=theirs`;
const OURS = `${HERE}/auth/login/success?access=ours&refresh=ours`;

test('the address that the pages begin at logs nobody in, also when it is loaded again', async () => {
  await openScreen(Routes.UnifiedLogin, THEIRS);
  await load(THEIRS);
  await load(THEIRS);
  expect(onLoginSuccess).not.toHaveBeenCalled();
});

test.each([Routes.UnifiedLogin, Routes.SSOLogout])(
  'after a page of others nobody is logged in by %s until they have begun anew',
  async (route) => {
    await openScreen(route);
    // The second START shows that coming back to the first page isn't enough: THEIRS after it is
    // still refused, until the alert's button has been pressed.
    for (const page of [START, 'https://elsewhere.invalid/help', START, THEIRS]) await load(page);
    expect(onLoginSuccess).not.toHaveBeenCalled();
    await act(async () => fakeAlerts.press('Try again'));
    for (const page of [START, OURS]) await load(page);
    expect(onLoginSuccess.mock.calls).toEqual([[both('ours', 'ours')]]);
  },
);

test('back from a page of others begins the login anew, in a view that the page has never been in', async () => {
  await openScreen(Routes.UnifiedLogin);
  // Kept to compare by identity: a different instance under the same testID means that the view
  // was mounted anew.
  const view = screen.getByTestId('unified_login.webview');
  await load(START);
  await load('https://elsewhere.invalid/help', { canGoBack: true });
  await act(async () => fireEvent.press(screen.getByTestId('navigation_back')));
  expect(screen.getByTestId('unified_login.webview')).not.toBe(view);
  // The page said that it could go back, yet its own history must not be used here.
  expect(fakeWebView.wentBack).toBe(0);
  for (const page of [START, OURS]) await load(page);
  expect(onLoginSuccess).toHaveBeenCalledTimes(1);
});

test('a page that goes on to a second such address starts no second login', async () => {
  await openScreen(Routes.UnifiedLogin);
  // Both addresses go to one handler within one act, so the screen gets no render between them and
  // can't count on one to stop the second.
  await act(async () => {
    const { onLoadStart } = fakeWebView.shown ?? {};
    onLoadStart?.({ url: START, loading: true, canGoBack: false, isBackForward: false });
    for (const access of ['first', 'second']) {
      const url = `${HERE}/auth/login/success?access=${access}&refresh=r`;
      onLoadStart?.({ url, loading: true, canGoBack: false, isBackForward: false });
    }
  });
  expect(onLoginSuccess.mock.calls).toEqual([[both('first', 'r')]]);
});

test('whoever taps both buttons gets the page of the last one', async () => {
  await openScreen(Routes.UnifiedLogin);
  // Only the first "login" is replaced, which in START is the last part of the path.
  const signUp = START.replace('login', 'sign-up');
  await act(async () => NavService.navigate(Routes.UnifiedLogin, { url: signUp, onLoginSuccess }));
  expect(fakeWebView.shown?.uri).toBe(signUp);
});

test.each([Routes.UnifiedLogin, Routes.SSOLogout])('help opens above %s, whose form stays', async (route) => {
  await openScreen(route);
  await act(async () => fireEvent.press(screen.getByText('common.help')));
  expect(openScreens()).toEqual([Routes.Welcome, route, Routes.WebviewCard]);
  expect(fakeWebView.shown?.uri).toContain(HELP);
  await act(async () => NavService.back());
  expect(openScreens()).toEqual([Routes.Welcome, route]);
});

// The login stays open and the page goes back one step. The logout closes at once, and its page
// takes no step although it could.
test.each([
  [Routes.UnifiedLogin, [Routes.Welcome, Routes.UnifiedLogin], 1],
  [Routes.SSOLogout, [Routes.Welcome], 0],
])('back in %s, when the page could go back itself', async (route, left, steps) => {
  await openScreen(route);
  await load(`${START}&step=2`, { canGoBack: true });
  await act(async () => fireEvent.press(screen.getByTestId('navigation_back')));
  expect(openScreens()).toEqual(left);
  expect(fakeWebView.wentBack).toBe(steps);
});
