import { fireEvent, screen } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { fakeAppState } from '#/platform/src/app-state/fake';
import { fakeDevice } from '#/platform/src/device/fake';
import { fakeLinks } from '#/platform/src/links/fake';
import { fakePushNotifications } from '#/platform/src/push-notifications/fake';
import { Routes } from '#/services/src/routes';
import { appStore, becomeGuest, logIn, logOut } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { configuration } from '#/utils/src/configuration/configuration';
import { Emitter, EVENT_IDENTITY_DATA_UPDATE } from '#/utils/src/events/events';
import { PartnerType } from '#/wire/src/editions';
import { fetchUser, setIdentityData } from '../actions/user/user-actions';
import { handleLogout } from '../services/home/home-actions';
import { hasAccount } from '../store/user/user-selectors';
import { tokens } from '../utils/encryption-manager/tokens';

const PROFILE = 'GET /accounts/user/*/profile';
const SEND_LINK = 'POST /identity/api/v1/users/*/login_email';

const open = () => renderRoute(Routes.Account, { hideMultiIntent: true, showNotifications: true });

beforeEach(() => logIn('ana'));

test('what the accounts service keeps is shown, and only support can change it', async () => {
  await open();
  for (const text of ['Ana Rivera', 'ana@example.com', '+1 617 555 0111']) {
    expect(screen.getByText(text)).toBeOnTheScreen();
    expect(screen.queryByRole('button', { name: text })).toBeNull();
  }
  expect(screen.queryByText(/Log out|Payment method/)).toBeNull();
  await press(screen.getByText(/Write to our support team/));
  expect(NavService.getCurrentRouteName()).toBe(Routes.WebviewCard);
});

test('an address that nobody has confirmed can be corrected, and stays in doubt', async () => {
  await backend.control('POST /people/ana/email-unconfirmed');
  await open();
  await press(screen.getByRole('button', { name: 'ana@example.com' }));
  fireEvent.changeText(screen.getByTestId('email.editable'), 'ana.rivera@example.com');
  await settle(() => fireEvent(screen.getByTestId('email.editable'), 'submitEditing'));
  expect(screen.getByRole('button', { name: 'ana.rivera@example.com' })).toBeOnTheScreen();
  const { login_email, unverified_login_email } = appStore.getState().user.identity_settings;
  expect([login_email, unverified_login_email]).toEqual(['', 'ana.rivera@example.com']);
});

test('so can one that the service names only once it is confirmed', async () => {
  await becomeGuest();
  await settle(() => appStore.dispatch(setIdentityData({ unverified_login_email: 'rosa@exampel.com' })));
  backend.fail(PROFILE, 200, { body: {} });
  await open();
  expect(screen.getByRole('button', { name: 'rosa@exampel.com' })).toBeOnTheScreen();
});

test('whoever has confirmed the address on another phone is not asked about it before the logout', async () => {
  const asKnownHere = { login_email: '', login_phone: '', unverified_login_email: 'ana@example.com' };
  await settle(() => appStore.dispatch(setIdentityData(asKnownHere)));
  await settle(() => handleLogout(true));
  expect(fakeAlerts.open).toEqual([]);
  expect(tokens.hasTokens()).toBe(false);
});

test('a profile that did not load says so, and makes no guest of the member', async () => {
  const mend = backend.fail(PROFILE);
  await open();
  expect(hasAccount(appStore.getState())).toBe(true);
  mend();
  await press(screen.getByText('Try again'));
  expect(screen.getByText('ana@example.com')).toBeOnTheScreen();
});

test('a guest stays a guest, though the accounts service answers with a profile', async () => {
  await becomeGuest();
  backend.fail(PROFILE, 200, { body: {} });
  await open();
  await settle(() => appStore.dispatch(fetchUser()));
  expect(hasAccount(appStore.getState())).toBe(false);
});

test('a profile that arrives after the logout is not stored', async () => {
  const release = backend.hold(PROFILE);
  await open();
  await logOut();
  await release();
  expect(JSON.stringify(appStore.getState())).not.toContain('ana@example.com');
});

describe('the e-mail address of the identity service', () => {
  const submit = async (text: string) => {
    fireEvent.changeText(screen.getByTestId('email.editable'), text);
    await settle(() => fireEvent(screen.getByTestId('email.editable'), 'submitEditing'));
    // It takes the place of the one that she has.
    if (fakeAlerts.open.length > 0) await settle(() => fakeAlerts.press('Add it'));
  };

  beforeEach(async () => {
    configuration.set('PARTNER_TYPE', PartnerType.PRAVEL);
    await open();
    await press(screen.getByTestId('email.static.input'));
  });

  test.each([
    ['no address', 'ana@', false, /valid email/, 0],
    ['taken', 'ben@example.com', false, /another account/, 1],
    ['not sent', 'new@example.com', true, /connection|try again/i, 0],
  ])('stays in its field with the reason when it is %s', async (_, text, isOffline, reason, requests) => {
    if (isOffline) backend.fail('/identity', 'offline');
    await submit(text);
    fireEvent(screen.getByTestId('email.editable'), 'blur');
    expect(screen.getByDisplayValue(text)).toBeOnTheScreen();
    expect(screen.getByText(reason)).toBeOnTheScreen();
    expect(backend.requests(SEND_LINK)).toHaveLength(requests);
  });

  test('is sent once and trimmed, and waits for its verification', async () => {
    const release = backend.hold(SEND_LINK);
    await submit(' new@example.com ');
    await submit(' new@example.com ');
    await release();
    expect(backend.requests(SEND_LINK)).toHaveLength(1);
    expect(screen.getByText('new@example.com')).toBeOnTheScreen();
    expect(screen.getByText(/sent .*new@example.com/)).toBeOnTheScreen();
    const verified = { login_email: 'new@example.com', unverified_login_email: 'new@example.com' };
    await settle(() => Emitter.emit(EVENT_IDENTITY_DATA_UPDATE, verified));
    expect(screen.queryByText(/sent .*new@example.com/)).toBeNull();
  });

  test('is not changed by leaving the field', () => {
    fireEvent.changeText(screen.getByTestId('email.editable'), 'new@example.com');
    fireEvent(screen.getByTestId('email.editable'), 'blur');
    expect(screen.getByText('ana@example.com')).toBeOnTheScreen();
  });
});

test.each([
  ['ios', 'denied', 'Turn on', 1, 0],
  ['ios', 'blocked', 'Open settings', 0, 1],
  ['android', 'denied', 'Open settings', 0, 1],
] as const)('on %s, notifications that are %s', async (os, permission, button, requests, openings) => {
  fakeDevice.become({ os });
  fakePushNotifications.permission = permission;
  await open();
  expect(appStore.getState().user.settings.notifications?.enabled).toBe(false);
  await press(screen.getByText(button));
  expect([fakePushNotifications.requests, fakeLinks.settingsOpened]).toEqual([requests, openings]);
  fakePushNotifications.permission = 'granted';
  await settle(() => fakeAppState.change('active'));
  expect(appStore.getState().user.settings.notifications?.enabled).toBe(true);
});

test('a browser, which gets no pushes, leaves those of the member’s phone as they are', async () => {
  fakeDevice.become({ os: 'web' });
  await open();
  await settle(() => fakeAppState.change('active'));
  expect(backend.requests('PATCH /main/api/v2/users/me')).toEqual([]);
});

test.each([
  ['nothing', undefined, undefined, false],
  ['an employer’s plan', 'GET /main/payments/api/v1/customers', { activeEmployerPlan: { employerName: 'Acme' } }, true],
  ['a subscription', 'GET /main/payments/api/v2/user/subscriptions', [{ id: 'one' }], true],
])('the membership row of a member who has %s', async (_, operation, body, isShown) => {
  if (operation) backend.fail(operation, 200, { body });
  await renderRoute(Routes.MembershipAndPayments);
  expect(screen.getByText('Payment method')).toBeOnTheScreen();
  expect(!!screen.queryByTestId('account.subscription_field')).toBe(isShown);
});

test('the membership row that a failed request left out comes when somebody returns', async () => {
  const read = 'GET /main/payments/api/v2/user/subscriptions';
  const heal = backend.fail(read, 'offline');
  await renderRoute(Routes.MembershipAndPayments);
  expect(screen.queryByTestId('account.subscription_field')).toBeNull();
  heal();
  backend.fail(read, 200, { body: [{ id: 'one' }] });
  await settle(() => fakeAppState.change('active'));
  expect(screen.getByTestId('account.subscription_field')).toBeOnTheScreen();
});

test('the full form has the name once, the payments and the logout', async () => {
  await renderRoute(Routes.Account);
  for (const text of ['Ana Rivera', 'Payment method', 'Log out']) expect(screen.getByText(text)).toBeOnTheScreen();
  expect(screen.queryByTestId('menu.account.signup')).toBeNull();
});
