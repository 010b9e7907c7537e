import { NavService } from '#/navigation/src/nav-service';
import { openScreens } from '#/navigation/src/test/render-app';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { fakeLinks } from '#/platform/src/links/fake';
import { fakeWebView } from '#/platform/src/web-view/fake';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { renderApp } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { configuration } from '#/utils/src/configuration/configuration';
import type { SentCode } from '../../../../../local-backend/src/people/login-codes';
import { issueLogin } from '../../../../../local-backend/src/people/tokens';
import { identity } from '../../api/identity';
import { getState } from '../../store/store-holder';

const APP = 'invalid.zelk.redurivore://';
const THEIRS = 'access=theirs&refresh=theirs';

const follow = (link: string) => settle(() => fakeLinks.receive(link));

test.each([
  `${APP}x/auth-ui/redurivore\\..\\..\\..\\..\\auth\\login\\success?${THEIRS}`,
  `${APP}x/auth-ui/redurivore/..\\..\\..\\..\\auth/login/success?${THEIRS}`,
  `${APP}x/auth-ui/redurivore/%2e%2e/%2e%2e/%2e%2e/%2e%2e/auth/login/success?${THEIRS}`,
  `${APP}x/auth-ui/redurivore/%252e%252e/auth/login/success?${THEIRS}`,
  `${APP}x/auth-ui/redurivore/..%2f..%2fauth/login/success?${THEIRS}`,
  `${APP}x/auth-ui/redurivore.elsewhere/login`,
  `https://accounts.zelk.invalid/redurivore%5c..%5c..%5cauth/login/success?${THEIRS}`,
  'https://accounts.zelk.invalid.elsewhere.example/redurivore/login',
  'https://elsewhere-accounts.zelk.invalid/redurivore/login',
  'https://app.zelk.invalid.elsewhere.example/profile',
  'https://elsewhere-app.zelk.invalid/profile',
  'javascript:steal()',
  'data:text/html,<script>steal()</script>',
  'file:///documents/store',
])('%s opens no page and changes nobody', async (link) => {
  configuration.set('ACCOUNT_UI_SERVICE_URL', 'https://accounts.zelk.invalid');
  await logIn('ana');
  await renderApp();
  await follow(link);
  expect(openScreens()).toEqual([Routes.MainScreenTabsMenu]);
  expect(NavService.getCurrentRouteName()).toBe(Routes.HomeTab);
  expect(getState().user._id).toBe('ana');
});

/** An attacker's own login, whose link he has passed on. */
const byEmail = async () => {
  await identity.triggerEmailLogin('ben@example.com');
  const sent = await backend.control<SentCode[]>('GET /codes');
  await follow(sent.findLast(({ to }) => to === 'ben@example.com')?.link ?? '');
};

const byPage = async () => {
  await follow(`${APP}x/auth-ui/redurivore/login`);
  const { access_token, refresh_token } = await issueLogin('ben', 'drelm_app');
  const page = fakeWebView.shown?.uri ?? '';
  const success = `${new URL(page).origin}/auth/login/success?access=${access_token}&refresh=${refresh_token}`;
  for (const address of [page, success]) await settle(() => void fakeWebView.load(address));
};

test.each([
  ['an e-mail', byEmail],
  ['a login page', byPage],
])('another account takes the place of the one that is open only after a question: by %s', async (_, logInAsBen) => {
  await logIn('ana');
  await renderApp();
  for (const [answer, owner] of [
    ['Stay logged in', 'ana'],
    ['Change accounts', 'ben'],
  ] as const) {
    await logInAsBen();
    expect(fakeAlerts.open.map(({ title }) => title)).toEqual(['Log in as ben@example.com?']);
    expect(getState().user._id).toBe('ana');
    await settle(() => fakeAlerts.press(answer));
    expect(getState().user._id).toBe(owner);
    expect(openScreens()).toEqual([Routes.MainScreenTabsMenu]);
  }
});
