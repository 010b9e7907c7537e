/*
 * Runs the profile tab against the local backend and the fakes for flags, links and sharing, as a
 * member or as a guest. What a test arranges before rendering is there for the first requests;
 * what it changes afterwards has to reach the standing screen through an event, a flag or a return
 * to the tab. Most checks name a few texts and compare which of them are shown.
 */
import { screen } from '@testing-library/react-native';
import { putPatientPharmacy } from '#/addresses/src/pharmacies/pharmacies-api';
import { NavService } from '#/navigation/src/nav-service';
import { fakeFeatureFlagClient } from '#/platform/src/feature-flag-client/fake';
import { fakeLinks } from '#/platform/src/links/fake';
import { fakeSharing } from '#/platform/src/sharing/fake';
import { Routes } from '#/services/src/routes';
import { appStore, becomeGuest, logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderApp, renderScreen } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { configuration } from '#/utils/src/configuration/configuration';
import { Emitter, EVENT_SUBSCRIPTION_CHANGED } from '#/utils/src/events/events';
import { PartnerType } from '#/wire/src/editions';
import { priceById } from '../../../../local-backend/src/payments/prices';
import { startMembership } from '../../../../local-backend/src/payments/subscriptions';
import { insurances, wallets } from '../../../../local-backend/src/payments/wallets';
import { ProfileTab } from './profile-tab';

/**
 * Method and path together name the request whose answer backend.fail replaces.
 */
const ELIGIBILITY = 'GET /eligibility/api/v5/eligibility';
const STATUS = 'POST /payments/api/v3/users/authenticated/payment-status';

/**
 * Changes the backend's own data, so it has to run before the tab asks about the cover.
 */
const insure = () => insurances.set('ana-member', { status: 'active' });

/**
 * Keeps the order of the arguments and not that of the screen. Comparing the result with toEqual
 * therefore also proves that the texts left out are absent.
 */
const shown = (...texts: string[]) => texts.filter((text) => screen.queryByText(text));

// Each test starts as a member; those about guests switch over after rendering.
beforeEach(() => logIn('ana'));

// The failure is set once the app stands and before the tab is opened, so it meets the requests
// that follow the press and not those of the start.
test('the tab opens while the members can’t be read, and whoever wants to can log out', async () => {
  await renderApp();
  backend.fail('GET /main/api/v2/members');
  await press(screen.getByTestId('button.tab.profile'));
  expect(await screen.findByText('Logged in as Ana Rivera')).toBeOnTheScreen();
  await press(screen.getByTestId('sign-out-button'));
  expect(screen.queryByText(/Rivera/)).toBeNull();
  expect(appStore.getState().user._id).toBeFalsy();
});

// The tab is already on screen when the member becomes a guest, so it has to exchange its rows
// while it stands.
test('a guest is offered the ways into an account, and no logout', async () => {
  await renderScreen(<ProfileTab />);
  await becomeGuest();
  expect(shown('Log in', 'Create an account', 'Log out')).toEqual(['Log in', 'Create an account']);
});

// Both answers have to close the warning as well as lead on. The next text is matched as a
// pattern, so it may be part of a longer one.
test.each([
  ['Create my account', 'Add your mobile number'],
  ['Change the language anyway', 'Español'],
])('a guest is warned before the language restarts the app, and may press "%s"', async (button, next) => {
  await renderScreen(<ProfileTab />);
  await becomeGuest();
  await press(screen.getByText('English'));
  expect(await screen.findByText('erased for good')).toBeOnTheScreen();
  await press(screen.getByText(button));
  expect(await screen.findByText(new RegExp(next))).toBeOnTheScreen();
  expect(screen.queryByText('erased for good')).toBeNull();
});

// Being covered hides both rows, unless the payment status comes back with an empty body. A cover
// that can't be read counts as none, while an unknown payment status keeps the rows hidden. In the
// third case backend.fail does not fail at all: it answers 200 with a body of its own. The last
// case loses the cards too, and with them only the row for the payment method.
test.each([
  ['has no insurance', () => {}, ['Payment method', 'Membership']],
  ['is covered and would have to pay', insure, []],
  [
    'is covered and owes nothing',
    () => [insure(), backend.fail(STATUS, 200, { body: {} })],
    ['Payment method', 'Membership'],
  ],
  ['has an unknown cover', () => backend.fail(ELIGIBILITY), ['Payment method', 'Membership']],
  ['is covered and has an unknown payment status', () => [insure(), backend.fail(STATUS)], []],
  [
    'has unknown cards',
    () => [backend.fail(ELIGIBILITY), backend.fail('GET /main/payments/api/v3/users/authenticated/sources')],
    ['Membership'],
  ],
])('the rows for payments of a member who %s', async (_, arrange, rows) => {
  // The replaced answers have to be in place before the tab sends its first requests.
  arrange();
  await renderScreen(<ProfileTab />);
  expect(shown('Payment method', 'Membership')).toEqual(rows);
});

// The membership is started in the backend, past the app, so the event is what tells the tab to
// read again. The emptied wallet shows that the payment row does not depend on a card here.
test('the rows for payments appear once the member has bought a membership, also if its card was removed', async () => {
  await renderScreen(<ProfileTab />);
  wallets.get('ana').cards = [];
  startMembership('ana', priceById('price-membership'));
  await settle(() => Emitter.emit(EVENT_SUBSCRIPTION_CHANGED));
  expect(shown('Payment method', 'Membership')).toEqual(['Payment method', 'Membership']);
});

// Without flags the support rows stand and the other three are missing; then each of these flags
// is turned round while the tab is on screen. With both of its rows gone the Support heading has
// to go too, and the privacy policy is missing both times.
test('in a partner’s edition the rows follow their flags', async () => {
  configuration.set('PARTNER_TYPE', PartnerType.WENDRIL);
  await renderScreen(<ProfileTab />);
  const rows = ['Language', 'My health profile', 'Manage profiles', 'Support', 'Legal information', 'Privacy policy'];
  expect(shown(...rows)).toEqual(['Support', 'Legal information']);
  await settle(() => {
    for (const row of ['language-picker', 'health-record-button', 'manage-profiles'])
      fakeFeatureFlagClient.set(`enable-profile-tab-${row}`, true);
    for (const row of ['faq', 'contact-support']) fakeFeatureFlagClient.set(`enable-profile-support-${row}`, false);
  });
  expect(shown(...rows)).toEqual(['Language', 'My health profile', 'Manage profiles', 'Legal information']);
});

// The pharmacy is stored past the row, which can't know of it yet. Going to the settings and back
// makes the tab seen again, and that repeats the lookup.
test('a pharmacy can be chosen as long as there is none', async () => {
  await renderScreen(<ProfileTab />);
  expect(await screen.findByText('Your pharmacy')).toBeOnTheScreen();
  await putPatientPharmacy(101);
  await settle(() => NavService.navigate(Routes.Settings));
  await settle(() => NavService.back());
  expect(screen.queryByText('Your pharmacy')).toBeNull();
});

// The pattern wants the address at the very end of the message, with a space before it.
test('the language row can lead to the phone’s settings, and the app is shared with its address', async () => {
  fakeFeatureFlagClient.set('enable-phone-settings-language', true);
  await renderScreen(<ProfileTab />);
  await press(screen.getByText('English'));
  expect(fakeLinks.settingsOpened).toBe(1);
  await press(screen.getByTestId('screen.profile.tab.share'));
  expect(fakeSharing.shared).toMatchObject([{ message: expect.stringMatching(/ http.*\/pages\/site$/) }]);
});
