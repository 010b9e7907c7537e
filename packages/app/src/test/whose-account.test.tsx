import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { openScreens } from '#/navigation/src/test/render-app';
import { handleHardwareBack } from '#/navigation/src/use-hardware-back';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { fakeLinks } from '#/platform/src/links/fake';
import { fakeWebView } from '#/platform/src/web-view/fake';
import { Routes } from '#/services/src/routes';
import { appStore, logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderApp } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { accountById } from '../../../../local-backend/src/people/accounts';
import type { SentCode } from '../../../../local-backend/src/people/login-codes';
import { issueLogin } from '../../../../local-backend/src/people/tokens';
import { setIdentityData } from '../actions/user/user-actions';
import { identity } from '../api/identity';
import { navigateToEmailPasswordPrompt, navigateToPhonePrompt } from '../services/login/prompt-navigators';
import { getState } from '../store/store-holder';

const APP = 'invalid.zelk.redurivore://';
const follow = (link: string) => settle(() => fakeLinks.receive(link));
const titles = () => fakeAlerts.open.map(({ title }) => title);

async function type(id: string, text: string): Promise<void> {
  const field = await screen.findByTestId(id);
  await settle(() => fireEvent.changeText(field, text));
}

async function sendNumber(number: string): Promise<void> {
  await type('phone_input', number);
  await press(screen.getByTestId('phone_prompt_next_button'));
}

/** Ben's ways to log in on a phone that somebody else has left open. */
const roads: Record<string, () => Promise<void>> = {
  async 'the link of an e-mail'() {
    await identity.triggerEmailLogin('ben@example.com');
    const sent = await backend.control<SentCode[]>('GET /codes');
    await follow(sent.at(-1)?.link ?? '');
  },
  async 'a login page'() {
    await follow(`${APP}x/auth-ui/redurivore/login`);
    const { access_token, refresh_token } = await issueLogin('ben', 'drelm_app');
    const page = fakeWebView.shown?.uri ?? '';
    const success = `${new URL(page).origin}/auth/login/success?access=${access_token}&refresh=${refresh_token}`;
    for (const address of [page, success]) await settle(() => void fakeWebView.load(address));
  },
  async 'a number and its code'() {
    await settle(() => navigateToPhonePrompt({ mode: 'signin' }));
    await sendNumber('6175550112');
    await type('code_input_field', '123456');
  },
  async 'a password'() {
    await settle(() => navigateToEmailPasswordPrompt({ mode: 'signin' }));
    await type('login_with_password.email', 'ben@example.com');
    await type('login_with_password.passsword', 'blue-kettle-42');
    await press(screen.getByTestId('login.email_password.next.button'));
  },
};

const members = ['logged in as Ana Rivera', 'Stay logged in', 'Change accounts'] as const;
const guests = ['as a guest', 'Keep my chats', 'Log in without them'] as const;

test.each(
  Object.keys(roads).flatMap((road) => [[road, 'a member', members] as const, [road, 'a guest', guests] as const]),
)('by %s nobody takes the place of %s without a question', async (road, who, [says, stay, leave]) => {
  await logIn('ana');
  await renderApp();
  // A slip of the finger: the address is not hers.
  appStore.dispatch(setIdentityData({ unverified_login_email: 'ben@example.com' }));
  if (who === 'a guest') appStore.dispatch(setIdentityData(NO_LOGIN));
  for (const [answer, owner] of [
    [stay, 'ana'],
    [leave, 'ben'],
  ] as const) {
    await roads[road]?.();
    await waitFor(() => expect(titles()).toEqual(['Log in as ben@example.com?']));
    expect(fakeAlerts.open[0]?.message).toContain(says);
    expect(getState().user._id).toBe('ana');
    await settle(() => fakeAlerts.press(answer));
    if (titles()[0] === 'This login link is used up') await settle(() => fakeAlerts.press('Ok'));
    expect(getState().user._id).toBe(owner);
    expect(openScreens()).toEqual([Routes.MainScreenTabsMenu]);
  }
});

test('a member who could come back only by an address that may be mistyped reads so first', async () => {
  Object.assign(accountById('ana')!, { email: undefined, phone: undefined, unconfirmedEmail: 'ana@exampel.com' });
  await logIn('ana');
  await renderApp();
  await roads['a password']?.();
  await waitFor(() => expect(fakeAlerts.open[0]?.message).toContain('only by ana@exampel.com'));
});

test('whoever has only begun, and given an address, logs in without a question', async () => {
  await renderApp();
  appStore.dispatch(setIdentityData({ unverified_login_email: 'rosa@example.com' }));
  await roads['a password']?.();
  await waitFor(() => expect(getState().user._id).toBe('ben'));
  expect(titles()).toEqual([]);
});

test('a member whose phone has asked for too many codes comes back from the help pages to where she was', async () => {
  await logIn('ana');
  await renderApp();
  const refusal = { body: { error: 'throttled', reason: 'same_source_request' } };
  backend.fail('POST /identity/api/v1/login_phone', 429, refusal);
  await settle(() => navigateToPhonePrompt({ mode: 'signin' }));
  await sendNumber('6175550112');
  await press(await screen.findByText('Need help?'));
  expect(fakeWebView.shown?.uri).toContain('lang=');
  await settle(() => handleHardwareBack());
  expect(openScreens()).toContain(Routes.MainScreenTabsMenu);
});

const NO_LOGIN = { login_email: '', unverified_login_email: '', login_phone: '', login_password: false, ac_id: '' };

describe('a link to the sign-up, on the phone of a member', () => {
  const codes = () => backend.requests('POST /identity/api/v1/users/*/login_phone').length;

  beforeEach(async () => {
    await logIn('ana');
    await renderApp();
    await follow(`${APP}?account_create=true`);
  });

  test.each([
    ['Cancel', 0, Routes.SignupLoginWizard],
    ['Log out', 0, Routes.Welcome],
    ['Add it', 1, Routes.SignupLoginWizard],
  ])('says whose account it is before a code is sent: %s', async (answer, sent, place) => {
    await sendNumber('6175550177');
    expect(titles()).toEqual(['Add +1\u00A0617\u00A0555\u00A00177 to this account?']);
    expect(fakeAlerts.open[0]?.message).toMatch(/logged in as Ana Rivera.*place of.*0111.*log out first/);
    await settle(() => fakeAlerts.press(answer));
    expect(codes()).toBe(sent);
    expect(openScreens()).toContain(place);
    expect(accountById('ana')?.phone).toBe('+16175550111');
  });

  test('leaves her logged in while somebody with an account tries to log in', async () => {
    await sendNumber('6175550112');
    await settle(() => fakeAlerts.press('Add it'));
    await press(await screen.findByText('Log in'));
    expect(getState().user._id).toBe('ana');
    // The number stands there already.
    await press(screen.getByTestId('phone_prompt_next_button'));
    await type('code_input_field', '123456');
    await waitFor(() => expect(titles()).toEqual(['Log in as ben@example.com?']));
    await settle(() => fakeAlerts.press('Stay logged in'));
    expect(NavService.getCurrentRouteName()).toBe(Routes.HomeTab);
    expect(getState().user._id).toBe('ana');
  });
});
