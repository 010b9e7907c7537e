/*
 * Renders the partners' home tab, or single widgets of it, for a logged-in test member and checks
 * what is shown, which screens, chats and links open, and which events are tracked. The backend
 * fake can hold or fail a path, which stands for slow and broken loads; the function it returns
 * ends that state. Changes of the active member run inside `settle`, so that the reloads they
 * cause come to rest before the next expectation. The partner type is shared by the tests, so it
 * is set before each one and put back after it.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { openScreens } from '#/navigation/src/test/render-app';
import { featureFlagClient } from '#/platform/src/feature-flag-client';
import { fakeFeatureFlagClient } from '#/platform/src/feature-flag-client/fake';
import { fakeLinks } from '#/platform/src/links/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { logIn, reportedErrors, trackedEvents } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderScreen } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { configuration } from '#/utils/src/configuration/configuration';
import { memberProvider } from '#/utils/src/members/member-provider';
import { PartnerType } from '#/wire/src/editions';
import { callConcierge } from './follow-up/call-concierge';
import { FollowUpWidget } from './follow-up/follow-up-widget';
import { HomeTab2024 } from './home-tab-2024';
import { openContentLink } from './open-content-link';

const CARE_PLANS = 'GET /patient/patient/v2/care-plans';
const SLOTS = 'GET /patient/intake/v1/slots';
const INTENTS = 'GET /clinical-search/api/v2/intents';
const DUE = /Time to book your follow-up/;

beforeEach(() => configuration.set('PARTNER_TYPE', PartnerType.WENDRIL));
afterEach(() => {
  // Restoring the mocks matters as much as the partner type: a spy that throws for every flag, as
  // one test below installs, would otherwise reach the tests after it.
  configuration.set('PARTNER_TYPE', PartnerType.Zelk);
  jest.restoreAllMocks();
});

async function showHome(person: string): Promise<void> {
  await logIn(person);
  await renderScreen(<HomeTab2024 />);
}

const switchTo = (id: string) => settle(() => memberProvider.setActiveMemberById(id));
const bookVisit = () => press(screen.getByTestId('book-visit-touchable'));
/**
 * Events without a group are dropped, so an empty list means that no experiment was entered.
 */
const experiments = () => trackedEvents().flatMap(({ experiment_group: group }) => group ?? []);

/** Keeps what a chat would be opened with. */
function watchChats(): () => unknown[] {
  // The spy has no implementation of its own, so the navigation still takes place. The returned
  // function reads the calls anew each time, which lets `waitFor` poll it.
  const navigate = jest.spyOn(NavService, 'navigate');
  return () => navigate.mock.calls.flatMap(([route, params]) => (route === Routes.AppChat ? [params] : []));
}
/**
 * Only a part of the chat's parameters, to be compared with `toMatchObject`.
 */
const chatAbout = (id: string | number) => ({ initChatData: { selected_intents: [{ id }] } });

test('no request of the tab waits for another', async () => {
  await logIn('ana');
  // Nothing held here is answered, so a request that waited for another's answer would never be
  // sent, and its list below would stay empty.
  backend.hold('/patient');
  await renderScreen(<HomeTab2024 />);
  for (const path of [CARE_PLANS, SLOTS, '/patient/intake/v1/appointments', '/patient/api/v1/estimated-wait-time']) {
    expect(backend.requests(path)).not.toEqual([]);
  }
  // The card has to show up although the slots are still held.
  expect(await screen.findByText('Book a video visit')).toBeOnTheScreen();
});

describe('the follow-up', () => {
  test.each([
    ['card', <FollowUpWidget key="card" />, DUE],
    ['banner', <FollowUpWidget key="banner" isHomeWidget={false} />, 'Schedule'],
  ])('that is due opens a chat on its reason from the %s', async (_, widget, control) => {
    await logIn('ana');
    await renderScreen(widget);
    // Watching starts after the render, so only what the press opens is counted.
    const chats = watchChats();
    await press(screen.getByText(control));
    await waitFor(() => expect(chats()).toMatchObject([chatAbout(201)]));
    expect(trackedEvents().filter((event) => event.extra_parameter_name === 'intent')).toHaveLength(1);
  });

  test('that is booked, and has no chat yet, leads to its front desk', async () => {
    await showHome('ana');
    expect(screen.getByText(/You have an appointment scheduled for/)).toBeOnTheScreen();
    await press(screen.getByText('Pre check-in'));
    expect(openScreens()).toContain(Routes.ScheduleAppointmentV2);
  });

  test('that is weeks away calls the concierge', async () => {
    await showHome('ana');
    await switchTo('leo');
    await press(screen.getByText(/Call to book ahead/));
    // Only the scheme is compared; which number is dialled is left to the concierge test further
    // down.
    expect(fakeLinks.opened).toEqual([expect.stringMatching(/^tel:/)]);
  });

  test('and the concierge are never those of the member before, however late they arrive', async () => {
    await showHome('ana');
    expect(screen.getByText(DUE)).toBeOnTheScreen();
    // Two holds cover the care plan requests of both switches, first to leo and then to maya. The
    // release therefore delivers leo's answer when maya is already active, and it must not bring
    // up a card.
    const release = backend.hold(CARE_PLANS, { times: 2 });
    await switchTo('leo');
    expect(screen.queryByTestId('follow_up_card')).toBeNull();
    // A loading card draws two bars, one for its title and one for its body, so two placeholders
    // are one card.
    expect(screen.getAllByTestId('card_placeholder')).toHaveLength(2);
    await switchTo('maya');
    await release();
    expect(screen.queryByTestId('follow_up_card')).toBeNull();
    expect(screen.queryByTestId('concierge_card')).toBeNull();
  });

  test('is hidden by a failed load, which leaves the concierge as it was, and comes back with the focus', async () => {
    await showHome('ana');
    const mend = backend.fail(CARE_PLANS);
    await switchTo('leo');
    expect(screen.queryByTestId('follow_up_card')).toBeNull();
    expect(screen.getByText(/Need a hand/)).toBeOnTheScreen();
    mend();
    // Opening something over the tab and closing it again gives the tab its focus back, which
    // starts the load that now succeeds.
    await press(screen.getByText(/in-person care team/));
    await press(screen.getByText('Close'));
    expect(await screen.findByText(/Call to book ahead/)).toBeOnTheScreen();
  });
});

// 16 and 15 openings lie on the two sides of a limit: the first is announced for 2 days, the
// second for 4. With none, the text names no number, and a failed request has a text of its own.
test.each([
  [200, { total: 16 }, /Openings in 2 days: 16/],
  [200, { total: 15 }, /Openings in 4 days: 15/],
  [200, { total: 0 }, /See open times/],
  [500, {}, /Choose a time/],
])('slots answered with %d %j', async (status, body, text) => {
  // With status 200 this is no failure but a way to answer with a prepared body.
  backend.fail(SLOTS, status, { body });
  await showHome('ben');
  expect(screen.getByTestId('book-visit-touchable')).toHaveTextContent(text);
});

describe('a visit', () => {
  test('is for the member whom a family chooses', async () => {
    await showHome('ana');
    await bookVisit();
    await press(await screen.findByText(/^Leo/));
    expect(memberProvider.activeMember?.id).toBe('leo');
    // `slice(1)` drops the screen at the bottom of the stack and leaves those that the visit has
    // opened.
    expect(openScreens()?.slice(1)).toEqual([Routes.IntakeProfilePicker, Routes.GenericSearch]);
    expect(experiments()).toEqual([]);
  });

  test('stays for that member, though a link about another one opens above the search', async () => {
    await showHome('ana');
    await bookVisit();
    await press(await screen.findByText(/^Leo/));
    // The search was opened for leo, and the active member changes beneath it. The choice made in
    // it must still carry leo's id.
    await switchTo('maya');
    // `Object` turns missing parameters into an empty object, so that the destructuring itself
    // can't throw.
    const { onSelected } = Object(NavService.getCurrentRoute()?.params);
    const opened = jest.spyOn(NavService, 'replaceCurrent').mockImplementation();
    await settle(() => onSelected([{ id: 204 }]));
    expect(opened.mock.calls.at(-1)).toMatchObject([Routes.AppChat, { initChatData: { member_id: 'leo' } }]);
  });

  test('starts at once for a single member, also when no flag can be read', async () => {
    await showHome('ben');
    // Installed after the first render, so that the press meets the failing flags. The visit must
    // go on to the search and count as `OFF`.
    jest.spyOn(featureFlagClient, 'boolean').mockImplementation(() => {
      throw new Error('The flag service is down');
    });
    await bookVisit();
    expect(openScreens()?.slice(1)).toEqual([Routes.GenericSearch]);
    expect(experiments()).toEqual(['OFF']);
  });

  // Both rows start from ben's main member. The second overrides the age and the main-member mark,
  // which changes the intent from 325 to 322 and keeps the visit out of the experiment.
  test.each([
    ['the account holder', {}, 325, ['ON']],
    ['a child under three', { age: 2, is_main_member: false }, 322, []],
  ])('with care navigation opens a chat for %s', async (_, member, intentId, groups) => {
    fakeFeatureFlagClient.set('enable-care-navigation-with-no-search', true);
    await showHome('ben');
    await settle(() => {
      memberProvider.activeMember = memberProvider.mainMember && { ...memberProvider.mainMember, ...member };
    });
    const chats = watchChats();
    await bookVisit();
    await waitFor(() => expect(chats()).toMatchObject([chatAbout(intentId)]));
    expect(experiments()).toEqual(groups);
  });

  // A second tap must not add a chat to the first one's, hence 1. After a switch the looked-up
  // reason belongs to a member who is no longer active, hence 0.
  test.each([
    ['a second tap', bookVisit, 1],
    ['a switch to a sister', () => switchTo('maya'), 0],
  ])('for a toddler, with %s while its reason is looked up, opens no chat too many', async (_, happen, count) => {
    // Turned off so that the press goes straight to the lookup, without the picker that a family
    // meets in the tests above.
    fakeFeatureFlagClient.set('pre-intake-patient-selection', false);
    await showHome('ana');
    await settle(() => {
      const child = memberProvider.getMemberById('leo');
      memberProvider.activeMember = child && { ...child, age: 2 };
    });
    const chats = watchChats();
    // Held before the press, so that the tap or the switch happens while the lookup is under way.
    const release = backend.hold(INTENTS);
    await bookVisit();
    await happen();
    await release();
    // A chat opens in the next turn.
    await settle();
    expect(chats()).toHaveLength(count);
  });
});

describe('the invitation to add a child', () => {
  const MARKER = 'isDisclaimerPecidatricCareShowed';
  // The tab reads this flag with `false` as the default, so without it the invitation would not be
  // rendered.
  beforeEach(() => fakeFeatureFlagClient.set('pediatric-care-widget-on-home-tab', true));

  test('points at the picker when it is declined, and then goes', async () => {
    await showHome('ben');
    await press(screen.getByText('Not now'));
    // "Not now" only opens the hint at the picker; "Okay" closes it and takes the invitation away
    // with it. The stored marker keeps it away the next time.
    await press(screen.getByText('Okay'));
    expect(screen.queryByText('Care for your family')).toBeNull();
    expect(screen.queryByText('Okay')).toBeNull();
    expect(await Container.getInstance(Ids.AsyncStorage).getItem(MARKER)).toBe('true');
  });

  test('is not shown again', async () => {
    await Container.getInstance(Ids.AsyncStorage).setItem(MARKER, 'true');
    await showHome('ben');
    expect(screen.queryByText('Care for your family')).toBeNull();
    // An invitation that isn't shown must not count as an entered experiment.
    expect(experiments()).toEqual([]);
  });
});

test('where the content names no phone for the concierge, the support team is called', async () => {
  await showHome('ana');
  configuration.set('ZELK_SUPPORT_PHONE', '+12125550199');
  // Each text now comes back as the caller's own fallback, so the dialled number has to be the
  // configured one.
  jest.spyOn(Container.getInstance(Ids.Content), 'getString').mockImplementation((_, otherwise) => otherwise);
  await settle(callConcierge);
  expect(fakeLinks.opened).toEqual(['tel:+12125550199']);
});

test('the portal opens outside the app, and a link without an address opens nothing', async () => {
  await showHome('ben');
  await press(screen.getByText(/Open your patient portal/));
  expect(fakeLinks.opened).toEqual([expect.stringContaining('/pages/')]);

  const open = jest.fn();
  // Only the next read finds nothing, and that is the one made by `openContentLink` in the
  // following line.
  jest.spyOn(Container.getInstance(Ids.Content), 'getString').mockReturnValueOnce(undefined);
  openContentLink('my.qorb-link.url', open);
  expect(open).not.toHaveBeenCalled();
  expect(reportedErrors()).toMatchObject([{ message: expect.stringContaining('no address') }]);
});
