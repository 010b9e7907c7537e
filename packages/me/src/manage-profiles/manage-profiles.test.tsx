/*
 * Runs the list of children through the rendered app with a fake backend: adding, signing
 * consents, proving an identity and answering a chat. Many tests call `addChild` directly rather
 * than fill in the form. Where the identity check or the form would open, some tests swallow that
 * one navigation, take the callbacks from its parameters and call them as the screen would.
 */
import { screen } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { configuration } from '#/utils/src/configuration/configuration';
import { memberProvider } from '#/utils/src/members/member-provider';
import { accountsService } from '#/vadaderovuz/src/accounts-service';
import type { NewPatient } from '#/wire/src/accounts';
import { PartnerType } from '#/wire/src/editions';
import { addChild } from './add-child';

/**
 * Born on 1 January fifteen years back, so 15 on whatever day the tests run. At that age both
 * guardian and child have to sign.
 */
const TEENAGER: NewPatient = {
  firstName: 'Zoe',
  lastName: 'Rivera',
  relationship: 'parent',
  sex: 'FEMALE',
  dob: `${new Date().getFullYear() - 15}-01-01`,
  state: 'MA',
  city: 'Boston',
  zipCode: '02110',
  addressOne: '12 Harbor St',
  line1: '12 Harbor St',
};

const SYNC = 'POST /accounts/account/*/dependent-sync';

/**
 * Signs one consent: ticks every box on display, then confirms. A teenager needs two calls, the
 * guardian's first and then the child's.
 */
async function signs(): Promise<void> {
  for (const box of await screen.findAllByRole('checkbox')) await press(box);
  await press(screen.getByTestId('consent_question'));
}

test('guardian and teenager sign for the new child, also when the list of members did not refresh', async () => {
  await logIn('ana');
  await renderRoute(Routes.ManageProfiles);
  await screen.findByText('Leo Rivera');
  // The reply is held so that the failure below can be set up after the child was sent but before
  // the members are fetched again. `addChild` is not awaited, since it can't finish until the
  // reply is let go.
  const answer = backend.hold('POST /accounts/patient/*');
  await settle(() => void addChild(TEENAGER, () => {}));
  backend.fail('GET /main/api/v2/members');
  await answer();
  await signs();
  await signs();
  const signed = backend
    .requests('PATCH /accounts/legalAgreement')
    .map(({ query }) => [query.signee?.[0], query.patientId?.[0]]);
  // The backend makes up the id, so only its shape is checked. Both signatures must name the new
  // child, not the guardian, as the patient.
  const newChild = expect.stringMatching(/^member-/);
  expect(signed).toEqual([
    ['guardian', newChild],
    ['child', newChild],
  ]);
  expect([memberProvider.isActiveMainMember, NavService.getState()?.routes.at(-1)?.name]).toEqual([
    true,
    Routes.ManageProfiles,
  ]);
});

test('a child who was saved as the app was closed isn’t added again', async () => {
  await logIn('ana');
  // Saves the child behind the app's back, as if the app had closed before it heard the reply.
  // Adding the same child again must still leave one Zoe.
  await accountsService.createNewPatient('ana', TEENAGER);
  await settle(() => addChild(TEENAGER, () => {}));
  expect(memberProvider.dependentMembers.filter(({ first_name }) => first_name === 'Zoe')).toHaveLength(1);
});

describe('in a hospital’s edition', () => {
  // Read while the tests are being collected, before `beforeEach` changes it, so that each test
  // can put the original value back.
  const edition = configuration.get('PARTNER_TYPE');
  beforeEach(() => configuration.set('PARTNER_TYPE', PartnerType.PRAVEL));
  afterEach(() => configuration.set('PARTNER_TYPE', edition));

  test('the first load syncs, the return from the form only fetches, and an incomplete form sends nothing', async () => {
    await logIn('ana');
    await renderRoute(Routes.ManageProfiles);
    await press(await screen.findByText('Add a child'));
    await press(await screen.findByText('Save'));
    expect(screen.getByText('Enter a first name.')).toBeOnTheScreen();
    await settle(() => NavService.back());
    // One sync for two loads: the first load syncs, and the return from the form only fetches.
    expect([backend.requests(SYNC).length, backend.requests('POST /accounts/patient').length]).toEqual([1, 0]);
  });

  test('a guardian who closed the consents is asked again before the child’s first visit, which waits for them', async () => {
    await logIn('ana');
    await renderRoute(Routes.ManageProfiles);
    await settle(() => addChild(TEENAGER, () => {}));
    await settle(() => NavService.back());
    const initChatData = {
      type: 'intake',
      subject: 'intake',
      source: 'app',
      member_id: memberProvider.activeMember?.id,
    } as const;
    const beginsVisit = () => settle(() => NavService.navigate(Routes.AppChat, { initChatData }));
    await beginsVisit();
    await screen.findByText('Consent for care');
    await settle(() => NavService.back());
    expect(NavService.getState()?.routes.at(-1)?.name).toBe(Routes.ManageProfiles);

    // Fails once only, so the first attempt to begin the visit raises the alert and "Try again"
    // gets through.
    backend.fail('GET /accounts/legalAgreement/*/required', 500, { times: 1 });
    await beginsVisit();
    await press(await screen.findByText('Try again'));
    await signs();
    // The guardian's signature alone must not start the chat; it begins after the child's.
    expect(backend.requests('POST /main/api/v2/chats')).toEqual([]);
    await signs();
    expect(await screen.findByTestId('chatList')).toBeOnTheScreen();
  });

  test('somebody whom the hospital doesn’t know proves who they are first', async () => {
    await logIn('ben');
    await renderRoute(Routes.ManageProfiles);
    // Swallows the one navigation to the identity check, whose part the test then plays itself.
    const navigate = jest.spyOn(NavService, 'navigate').mockImplementationOnce(() => {});
    await press(await screen.findByText('Add a child'));
    // Taken before the mock is restored, which also clears its recorded calls.
    const [route, params] = navigate.mock.calls[0] ?? [];
    navigate.mockRestore();
    expect(route).toBe(Routes.MedicalHistorySyncPrep);

    // The link has to exist before `onDone`, because the sync that follows decides whether the
    // form opens or an alert offers another try.
    await accountsService.linkExternal('ben', Object());
    // Called without arguments, `onDone` falls back to a check that was shown and confirmed.
    await settle(() => Object(params).onDone());
    expect(NavService.getState()?.routes.at(-1)?.name).toBe(Routes.AddProfileSheet);
    expect(memberProvider.dependentMembers.map(({ name }) => name)).toContain('Sam');
  });

  // The outcome holds `hasShown` and `isConfirmed`. With [true, false] the model stops before any
  // sync. With [true, true] it syncs, but ben was never linked here, so it still finds no hospital
  // id and offers another try.
  test.each([
    ['a refused identity check says who can help', [true, false], 'Contact Support to continue'],
    ['a record that was not reached can be tried again', [true, true], 'Something went wrong...'],
  ])('%s', async (_, outcome, title) => {
    await logIn('ben');
    await renderRoute(Routes.ManageProfiles);
    const navigate = jest.spyOn(NavService, 'navigate').mockImplementationOnce(() => {});
    await press(await screen.findByText('Add a child'));
    const [, params] = navigate.mock.calls[0] ?? [];
    navigate.mockRestore();
    await settle(() => Object(params).onDone(...outcome));
    expect(fakeAlerts.open.map((alert) => alert.title)).toEqual([title]);
  });

  test('a chat that asks for a child gets the one who is added, or chosen, once both have signed', async () => {
    await logIn('ana');
    await renderRoute(Routes.HomeTab);
    const onDone = jest.fn();
    const asks = () => settle(() => NavService.navigate(Routes.ManageProfiles, { onDone }));
    await asks();
    await press(await screen.findByText('Leo Rivera'));
    expect(onDone).toHaveBeenLastCalledWith({ value: 'leo', display: 'Leo' });
    expect(NavService.getState()?.routes).toHaveLength(2);

    await asks();
    const navigate = jest.spyOn(NavService, 'navigate').mockImplementationOnce(() => {});
    await press(await screen.findByText('Add a child'));
    const [, params] = navigate.mock.calls[0] ?? [];
    navigate.mockRestore();
    // Hands over the `onAdded` that the form would have received, so the chat's answer takes its
    // real path through the model.
    await settle(() => addChild(TEENAGER, () => {}, Object(params).onAdded));
    await signs();
    // Still just the call for Leo: the guardian has signed, but the new child has not.
    expect(onDone).toHaveBeenCalledTimes(1);
    await signs();
    expect(onDone).toHaveBeenLastCalledWith({ value: expect.stringMatching(/^member-/), display: 'Zoe' });
    expect(NavService.getState()?.routes).toHaveLength(2);
  });

  test('an identity check that could not begin is told once, and not as if the member had left it', async () => {
    await logIn('ben');
    await renderRoute(Routes.ManageProfiles);
    // Set before the press, which lets the real identity screen open and fail. Exactly one alert
    // is expected, so the model must stay silent when told that the check failed.
    backend.fail('GET /accounts/verification/persona');
    await press(await screen.findByText('Add a child'));
    expect(fakeAlerts.open.map(({ title }) => title)).toEqual(['Something went wrong...']);
  });
});
