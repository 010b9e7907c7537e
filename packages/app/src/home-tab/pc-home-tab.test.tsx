/*
 * Tests the home tab against a local backend whose replies can be held back, made to fail or
 * replaced. The first tests follow the loading of the care options and the eligibility, then what
 * a care option opens. The rest deal with visits: a popup offers a live or booked one, and a
 * sticky banner takes over on other tabs. Most tests change a chat on the backend, refresh the
 * list and then compare the whole stack of open screens, so that a popup too many fails as surely
 * as a missing one. Ana is logged in before each test.
 */
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { StickyModel } from '#/common-components/src/sticky/sticky-model';
import { NavService } from '#/navigation/src/nav-service';
import { openScreens } from '#/navigation/src/test/render-app';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { fakeAppState } from '#/platform/src/app-state/fake';
import { Routes } from '#/services/src/routes';
import { logIn, logOut, trackedEvents } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderApp, renderScreen, TEST_ROUTE } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { anyChat } from '../../../../local-backend/src/services/main-backend/chat-control';
import { refreshChatList } from '../routers/logged-in/refresh-chat-list';
import { getActiveChat, getChats3 } from '../store/chats/chats-selectors';
import { setIsOpenFromNotification } from '../store/foreground-flags';
import { dispatch, getState } from '../store/store-holder';
import { PcHomeTab } from './pc-home-tab';

const HOMEPAGE = 'GET /main/api/v2/homepage';
const ELIGIBILITY = 'GET /eligibility/api/v5/eligibility';
const CHECK_IN = 'POST /main/api/v2/appointment_scheduler/*/request_live_visit';
const APPOINTMENT = 'GET /main/api/v2/appointment_scheduler/*';
const URGENT_CARE_ONLY = { coverageDetails: { payer: { alias: 'brevand' }, flags: ['VIRTUAL_URGENT_CARE'] } };

const openTab = () => renderScreen(<PcHomeTab />);
const pressButton = (name: string) => press(screen.getByRole('button', { name }));
/**
 * Goes through the states in the order in which an app leaves the screen and comes back, so that
 * the last one counts as a return.
 */
const returnToApp = () =>
  settle(() => {
    for (const state of ['inactive', 'background', 'active'] as const) fakeAppState.change(state);
  });

/**
 * `visitAt` is in seconds, hence the division; -20 minutes puts the visit 1200 seconds into the
 * past. The refresh brings the change into the store, which the popups read.
 */
async function book(chatId: string, inMinutes: number) {
  anyChat(chatId).visitAt = Math.floor(Date.now() / 1000) + inMinutes * 60;
  await refreshChatList();
}

beforeEach(() => logIn('ana'));

test('the insurance narrows the search while the homepage is still on its way', async () => {
  backend.hold(HOMEPAGE);
  // Despite its name, `fail` can also answer with status 200 and a body of the test's choice. The
  // flag in this one makes the model set `hasUCOnlyFlag`, which the search turns into
  // `excludeActions`.
  backend.fail(ELIGIBILITY, 200, { body: URGENT_CARE_ONLY });
  await openTab();
  expect(screen.getByTestId('home_buttons_loader')).toBeOnTheScreen();
  await pressButton('Search a symptom or condition');
  expect(NavService.getCurrentRoute()?.params).toMatchObject({ excludeActions: ['primary_care', 'bh'] });
});

test('replies that come after a logout store nothing', async () => {
  const releases = [backend.hold(HOMEPAGE), backend.hold(ELIGIBILITY)];
  await openTab();
  await logOut();
  // Both requests were sent before the logout and are answered after it. The model's check for the
  // session has to reject them, or the next user would find Ana's chats and payer in the store.
  for (const release of releases) await release();
  expect(getChats3(getState())).toEqual([]);
  expect(getState().user.payerAlias).toBeFalsy();
});

// Both chats have the same subject and differ only in `memberId`, so the subject alone can't
// decide which one goes on.
test('"Mental health" goes on with the chat of whoever is chosen, and never with a child’s', async () => {
  const about = { owner: 'ana', subject: 'behavioral_health', title: 'Mental health', messages: [] };
  const own: { id: string } = await backend.control('POST /chats', { ...about, memberId: 'ana-member' });
  await backend.control('POST /chats', { ...about, memberId: 'leo' });
  await openTab();
  await pressButton('Mental health');
  await press(screen.getByText('Ana Rivera'));
  expect(NavService.getCurrentRoute()?.params).toMatchObject({ chatId: own.id });
});

test.each([
  ['did not load', 500],
  ['the homepage lacks', 200],
] as const)('care options that %s can be asked for again', async (_, status) => {
  // One case is a failed request, the other a successful one without care options. Both leave
  // `buttons` at 'failed', and `times: 1` lets the retry get the usual reply.
  backend.fail(HOMEPAGE, status, { times: 1 });
  await openTab();
  await pressButton('Try again');
  expect(screen.getByText('Get treatment now')).toBeOnTheScreen();
});

// "constructor" is a name that plain objects inherit, so a careless lookup by type would find
// something for it. It has to be dropped just like "massage", while the known kinds around it
// stay.
test('a care option of an unknown kind costs only itself', async () => {
  const buttons = ['covid', 'constructor', 'massage', 'intake'].map((type) => ({
    type,
    content: { title: `A ${type}` },
  }));
  backend.fail(HOMEPAGE, 200, { body: { cases: [], buttons } });
  await openTab();
  expect(screen.getAllByText(/^A /).map(({ props }) => props.children)).toEqual(['A covid', 'A intake']);
});

const NEW_CHAT = { type: 'primary_care', subject: 'primary_care', source: 'app' };
const PRIMARY_CARE = [{ id: 'pc', type: 'primary_care', subject: 'primary_care' }];
/**
 * The same chat as in `PRIMARY_CARE`, but closed, so it can't be continued.
 */
const ENDED = [{ ...PRIMARY_CARE[0], zelkmd_status: 'closed' }];

// The columns are the button's type, its intent, the chats the member has, the tracked target and
// the chat's parameters. For annual_wellness_visit an open chat gives just `chatId: 'pc'`; with no
// chat, or only the closed one, a new chat starts with the intent check_up.
test.each([
  ['ongoing_care', undefined, [], 'ongoing_care', { initChatData: { ...NEW_CHAT, intent: 'chronic_condition' } }],
  ['ongoing_care', 'get_test', PRIMARY_CARE, 'get_test', { chatId: 'pc', initChatData: { intent: 'get_test' } }],
  ['annual_checkup', 'check_up', [], 'annual_checkup', { initChatData: { ...NEW_CHAT, intent: 'get_wellness' } }],
  ['annual_wellness_visit', 'check_up', [], 'get_wellness', { initChatData: { ...NEW_CHAT, intent: 'check_up' } }],
  ['annual_wellness_visit', 'check_up', PRIMARY_CARE, 'get_wellness', { chatId: 'pc' }],
  ['annual_wellness_visit', 'check_up', ENDED, 'get_wellness', { initChatData: { ...NEW_CHAT, intent: 'check_up' } }],
])('%s with the intent %s opens the right primary-care chat (%#)', async (type, intent, cases, target, params) => {
  backend.fail(HOMEPAGE, 200, { body: { cases, buttons: [{ type, intent, content: { title: 'Care' } }] } });
  backend.hold('/main/api/v2/chats');
  await openTab();
  await pressButton('Care');
  await waitFor(() => expect(openScreens()).toContain(Routes.AppChat));
  // Index 0 is the screen under test, so index 1 is what the button opened. `toEqual` also rejects
  // a `chatId` where a new chat is due.
  expect(NavService.getCurrentStackRouteNamesAndParams()?.[1]).toEqual({ routeName: Routes.AppChat, params });
  expect(trackedEvents()).toContainEqual(expect.objectContaining({ target, context: 'home_tab' }));
});

describe('a live visit', () => {
  // Zero minutes from now: the visit starts at this moment.
  beforeEach(() => book('chat-clinician-active', 0));

  test('is offered in one popup, however often the member returns', async () => {
    await openTab();
    await returnToApp();
    expect(openScreens()).toEqual([TEST_ROUTE, Routes.GenericPopup]);
    expect(screen.getByText(/is waiting for you/)).toBeOnTheScreen();
    await pressButton('Close');
    expect(openScreens()).toEqual([TEST_ROUTE]);
  });

  test('gives way to the notification that opened the app, but not to a later return', async () => {
    // The mark must be set before the tab opens. The first check for a visit sees it and stays
    // silent; the tab's focus then clears it, so the later return offers the visit.
    dispatch(setIsOpenFromNotification(true));
    await openTab();
    expect(openScreens()).toEqual([TEST_ROUTE]);
    await returnToApp();
    expect(openScreens()).toContain(Routes.GenericPopup);
  });

  test('gives way to another live one once it has ended', async () => {
    // `Object.assign` returns the chat, which is truthy, so `&&` goes on to the refresh and hands
    // its promise to `settle`.
    const end = (id: string) => settle(() => Object.assign(anyChat(id), { status: 'closed' }) && refreshChatList());
    Object.assign(anyChat('chat-child-visit'), { status: 'in_progress' });
    // So long ago that nobody checks in any more.
    await book('chat-clinician-active', -20);
    await book('chat-child-visit', -20);
    await openTab();
    // With both visits live, Ana's is the one on offer. Only after it ends may the popup turn to
    // Leo's.
    await end('chat-clinician-active');
    expect(screen.getByText('For Leo')).toBeOnTheScreen();
    await end('chat-child-visit');
    expect(screen.queryByText(/is waiting for you/)).not.toBeOnTheScreen();
  });

  // Needs the whole app instead of the tab alone, as "Join" has to open the real chat above the
  // tabs.
  test('is not offered over its own chat', async () => {
    await renderApp();
    await press(await screen.findByRole('button', { name: 'Join' }));
    await returnToApp();
    expect(openScreens()).toEqual([Routes.MainScreenTabsMenu, Routes.AppChat]);
  });
});

test('a live visit is not offered over the new chat in which it began', async () => {
  await renderApp();
  await press(await screen.findByText('Get treatment now'));
  await waitFor(() => expect(getActiveChat(getState())).toBeTruthy());
  // Uses the id of the chat that is open at this moment, so the refreshed list reports a live
  // visit in that very chat.
  const live = { id: getActiveChat(getState()), zelkmd_status: 'in_progress', is_live_visit: true };
  backend.fail(HOMEPAGE, 200, { body: { cases: [live] } });
  await settle(refreshChatList);
  // Makes sure that the store knows of the live visit. Without this, the missing popup would prove
  // nothing.
  expect(getChats3(getState())).toMatchObject([{ isLiveVisit: true }]);
  await returnToApp();
  expect(openScreens()).not.toContain(Routes.GenericPopup);
});

test('a start that could not be read is asked for again before the visit is moved', async () => {
  await book('chat-visit-today', 10);
  backend.fail(APPOINTMENT, 'offline', { times: 2 });
  await openTab();
  await press(await screen.findByTestId('ScheduledVisit.reschedule'));
  await settle(() => fakeAlerts.press('Try again'));
  // The popup stays in the stack beneath the scheduling screen.
  expect(openScreens()).toEqual([TEST_ROUTE, Routes.GenericPopup, Routes.ScheduleAppointment]);
});

test('a failed check-in says so and keeps the popup, and a double tap checks in once', async () => {
  await book('chat-visit-today', 10);
  await openTab();
  const checkIn = await screen.findByTestId('ScheduledVisit.check_in');
  // Set only after the popup is there, so the failure meets the check-in itself.
  backend.fail(CHECK_IN, 500, { times: 1 });
  await press(checkIn);
  await settle(() => fakeAlerts.press('Cancel'));
  expect(openScreens()).toEqual([TEST_ROUTE, Routes.GenericPopup]);

  // Both presses happen in one `settle`, with no wait between them in which the first could close
  // the popup or disable the button.
  await settle(() => {
    fireEvent.press(checkIn);
    fireEvent.press(checkIn);
  });
  expect(backend.requests(CHECK_IN)).toHaveLength(1);
  expect(openScreens()).toEqual([TEST_ROUTE, Routes.AppChat]);
});

// 7200 seconds are two hours. The time is worked out when the table is built, not when its test
// runs.
test.each([
  [{ isCheckedIn: true }, 'You’re already checked in'],
  [{ visitAt: Math.floor(Date.now() / 1000) + 7200 }, 'It’s too early to check in'],
])('a check-in that the backend refuses leads to the chat, in its words (%#)', async (change, words) => {
  await book('chat-visit-today', 10);
  await openTab();
  const checkIn = await screen.findByTestId('ScheduledVisit.check_in');
  // Changed behind the app's back: the popup still offers the check-in from the older list, and
  // only the backend knows better.
  Object.assign(anyChat('chat-visit-today'), change);
  await press(checkIn);
  expect(await screen.findByText(words)).toBeOnTheScreen();
  expect(openScreens()).toEqual([TEST_ROUTE, Routes.AppChat, Routes.PopupModal]);
});

test.each([
  ['live', { status: 'in_progress' }, /progress|waiting for you/],
  ['booked', {}, 'It’s time to check in'],
] as const)('the popup of a child’s %s visit says whose it is', async (_, change, title) => {
  // Ends Ana's visit first, so that the popup can only be about the child's.
  Object.assign(anyChat('chat-clinician-active'), { status: 'closed' });
  Object.assign(anyChat('chat-child-visit'), change);
  await book('chat-child-visit', 0);
  await openTab();
  expect(await screen.findByText(title)).toBeOnTheScreen();
  expect(screen.getByText('For Leo')).toBeOnTheScreen();
});

test('while the visits of two members go on, the account holder’s is named, too', async () => {
  // Nobody waits for the child, as nothing was booked.
  Object.assign(anyChat('chat-child-visit'), { status: 'in_progress', visitAt: undefined });
  // The child's visit is in progress too, so a popup without a name would leave open whose visit
  // it means.
  await book('chat-clinician-active', 0);
  await openTab();
  expect(await screen.findByText('For Ana')).toBeOnTheScreen();
});

test.each([
  [
    'its visit ends',
    () => settle(() => Object.assign(anyChat('chat-clinician-active'), { status: 'closed' }) && refreshChatList()),
  ],
  ['a chat opens', () => settle(() => NavService.navigate(Routes.AppChat, { chatId: 'chat-closed' }))],
  ['the member logs out', logOut],
])('the sticky banner shows on another tab until %s', async (_, happen) => {
  await renderApp();
  await screen.findByText('Get treatment now');
  await returnToApp();
  // The home tab has the popup for a live visit, so a return there must not raise the banner. On
  // the profile tab the same return does.
  expect(StickyModel.isVisible).toBe(false);
  await settle(() => NavService.navigate(Routes.ProfileTab));
  await returnToApp();
  expect(screen.getByText('Finish visit')).toBeOnTheScreen();
  // Runs only after the banner was seen, so its absence below is the effect of this step.
  await happen();
  await waitFor(() => expect(screen.queryByText('Finish visit')).toBeNull());
});
