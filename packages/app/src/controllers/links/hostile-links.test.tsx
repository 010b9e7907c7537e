import { NavService } from '#/navigation/src/nav-service';
import { openScreens } from '#/navigation/src/test/render-app';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { fakeConfiguration } from '#/platform/src/configuration/fake';
import { fakeLinks } from '#/platform/src/links/fake';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend, ORIGIN } from '#/testing/src/backend';
import { renderApp } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { configuration } from '#/utils/src/configuration/configuration';
import { accountById } from '../../../../../local-backend/src/people/accounts';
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

const followEmail = async (address: string) => {
  const sent = await backend.control<SentCode[]>('GET /codes');
  await follow(sent.findLast(({ to }) => to === address)?.link ?? '');
};

const OTHERS = 'mallory@example.com';

/** An attacker has an address added to his own account, and passes the link on. */
async function orderAsBen(): Promise<void> {
  const { identity_tokens } = await issueLogin('ben', 'drelm_app');
  await settle(() =>
    fetch(`${ORIGIN}/identity/api/v1/users/authenticated/login_email`, {
      method: 'POST',
      headers: { Authorization: identity_tokens.access_token },
      body: JSON.stringify({ login_email: OTHERS }),
    }),
  );
}

/** Who keeps the logins depends on it. */
const editions = ['zelk', 'wendril'];

test.each(editions)(
  "in %s, another member's address is confirmed neither without a question nor after it",
  async (edition) => {
    fakeConfiguration.switchEdition(edition);
    await logIn('ana');
    await renderApp();
    await orderAsBen();
    const confirmations = () => backend.requests('POST /identity/api/v1/users/*/login_email_confirm').length;

    await followEmail(OTHERS);
    expect(fakeAlerts.open).toEqual([
      expect.objectContaining({
        title: `Add ${OTHERS} to this account?`,
        message: expect.stringContaining('logged in as Ana Rivera'),
      }),
    ]);
    await settle(() => fakeAlerts.press('Cancel'));
    expect(confirmations()).toBe(0);

    await followEmail(OTHERS);
    await settle(() => fakeAlerts.press('Add it'));
    expect(fakeAlerts.open.map(({ title }) => title)).toEqual(['This link did not work']);
    expect(accountById('ana')?.email).toBe('ana@example.com');
  },
);

test.each(editions)(
  'in %s, an address of the member’s own is confirmed, however often its link is opened',
  async (edition) => {
    fakeConfiguration.switchEdition(edition);
    await logIn('ana');
    await renderApp();
    await identity.triggerEmailAssociation('ana.rivera@example.com');
    for (const _ of ['once', 'twice']) {
      await followEmail('ana.rivera@example.com');
      expect(fakeAlerts.open.map(({ title }) => title)).toEqual(['Thank you!']);
      await settle(() => fakeAlerts.press('Ok'));
    }
    expect(accountById('ana')?.email).toBe('ana.rivera@example.com');
  },
);

test('whoever has logged out meanwhile reads that they have to log in first', async () => {
  await renderApp();
  await orderAsBen();
  await followEmail(OTHERS);
  expect(fakeAlerts.open.map(({ title }) => title)).toEqual(['Log in first']);
});
