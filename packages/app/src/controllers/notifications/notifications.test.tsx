/*
 * Runs the rendered app against fakes for push, app state and backend, and checks which
 * notifications are raised and which screens open. The message tests write to a chat on the fake
 * backend and then deliver a push that makes the app look for news; the others put what matters
 * into the push itself. Results are read from the fake's list of presented notifications, the
 * navigation service and the store. That list piles up, so tests that count new messages empty it
 * first.
 */
import { NavService } from '#/navigation/src/nav-service';
import { openScreens } from '#/navigation/src/test/render-app';
import { fakeAppState } from '#/platform/src/app-state/fake';
import { fakePushNotifications } from '#/platform/src/push-notifications/fake';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { renderApp } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { until } from '#/testing/src/until';
import { getState } from '../../store/store-holder';

const CHAT = 'chat-waiting-for-clinician';
/**
 * Repeated checks send this same object, so a second one differs in nothing from the first.
 */
const CHECK = { type: 'check_new_messages', ack: 'ack-1' };

/**
 * Delivers a push that nobody has tapped, in the background unless a test says otherwise.
 */
const receive = (data: Record<string, unknown>, foreground = false) =>
  settle(() => fakePushNotifications.receive({ data, foreground }));

/**
 * The userInteraction flag is what tells a tap from a mere arrival.
 */
const tap = (data: Record<string, unknown>) =>
  settle(() => fakePushNotifications.receive({ data, userInteraction: true, foreground: false }));

const write = (source: string) =>
  backend.control(`POST /chats/${CHAT}/messages`, { messages: [{ type: 'text', source, data: { text: 'Hello' } }] });

beforeEach(() => logIn('ana'));

/** A phone stops them soon after the app has left the front. */
async function startWithoutLiveMessages() {
  await renderApp();
  backend.fail('GET /live');
  // This check comes before a test writes its message, so whatever it presents can be thrown away
  // and later counts start at zero.
  await receive(CHECK);
  fakePushNotifications.presented = [];
}

test('news raises one notification a chat, once, which opens the chat', async () => {
  await startWithoutLiveMessages();
  await write('virtual_doctor');
  await write('virtual_doctor');
  await receive(CHECK);
  await receive(CHECK);
  expect(fakePushNotifications.presented).toHaveLength(1);
  // The tap hands back the data of the raised notification, which shows that its payload is enough
  // to find the chat.
  await tap({ ...fakePushNotifications.presented[0]?.data });
  expect(openScreens()).toEqual([Routes.MainScreenTabsMenu, Routes.AppChat]);
  expect(NavService.getCurrentRoute()?.params).toEqual({ chatId: CHAT });
});

test('a message that came live while nobody looked is announced too, and listed as soon as somebody does', async () => {
  await renderApp();
  await receive(CHECK);
  fakePushNotifications.presented = [];
  await settle(() => fakeAppState.change('background'));
  // The live request has not been made to fail here, so the message can reach the app before the
  // check does.
  await write('virtual_doctor');
  await receive(CHECK);
  expect(fakePushNotifications.presented).toHaveLength(1);

  // No push follows this message: the store has to have it once the app is active again.
  await write('drelmNews');
  await settle(() => fakeAppState.change('active'));
  expect(getState().chatsNew.byId[CHAT]?.lastMessage?.source).toBe('drelmNews');
});

// Each row pairs a message source with the data types of the notifications expected, where an
// empty list means none.
test.each([
  ['virtual_doctor', []],
  ['post_zelkmd.rating', []],
  ['followup.how_do_you_feel', ['followup']],
])('while the app is in front, a message of %s raises %j', async (source, raised) => {
  await startWithoutLiveMessages();
  await write(source);
  await receive(CHECK, true);
  expect(fakePushNotifications.presented.map(({ data }) => data?.type)).toEqual(raised);
});

test('a check that fails is not taken for done, and the chats are still refreshed', async () => {
  await startWithoutLiveMessages();
  // Noted before the failing check, as the value that must still stand after it.
  const { syncTimestamp } = getState().user;
  await write('drelmNews');
  backend.fail('GET /main/api/v2/messages');
  await receive(CHECK);
  expect(getState().user.syncTimestamp).toBe(syncTimestamp);
  expect(getState().chatsNew.byId[CHAT]?.lastMessage?.source).toBe('drelmNews');
});

test('whoever allows notifications in the phone’s settings gets them from then on', async () => {
  await renderApp();
  await settle(() => fakeAppState.change('background'));
  // Granted while the app is in the background, as when somebody visits the phone's settings, so
  // the return to the front is when the app can notice.
  fakePushNotifications.permission = 'granted';
  await settle(() => fakeAppState.change('active'));
  await until(() => fakePushNotifications.isRegistered);
});

test('a notification without a chat id opens no chat', async () => {
  await renderApp();
  await tap({ type: 'launch_chat', chatId: '' });
  expect(openScreens()).toEqual([Routes.MainScreenTabsMenu]);
});

test.each([
  ['in front', true],
  ['in the background', false],
])('a notification that nobody has tapped opens no chat while the app is %s', async (_, foreground) => {
  await renderApp();
  await receive({ type: 'launch_chat', chatId: CHAT }, foreground);
  expect(openScreens()).toEqual([Routes.MainScreenTabsMenu]);
});

// The first value is both the chat id that is sent and a part of the title, so 'of a former
// member' is itself an id.
test.each([
  ['of a former member', 'leads to the chats tab', [Routes.MainScreenTabsMenu]],
  [CHAT, 'which the store has not yet is opened', [Routes.MainScreenTabsMenu, Routes.AppChat]],
])('a notification for the chat %s %s', async (chatId, _, screens) => {
  backend.fail('GET /main/api/v2/homepage');
  await renderApp();
  await tap({ type: 'launch_chat', chatId });
  expect(openScreens()).toEqual(screens);
});

test("a push's link is followed once, when the app comes to the front", async () => {
  await renderApp();
  await receive({ ab_uri: 'https://app.zelk.invalid/profile' }, true);
  expect(NavService.getCurrentRouteName()).toBe(Routes.HomeTab);
  await settle(() => fakeAppState.change('background'));
  // Neither arrival moves the app by itself, in front or in the background; the change to active
  // does.
  await receive({ ab_uri: 'https://app.zelk.invalid/profile' });
  expect(NavService.getCurrentRouteName()).toBe(Routes.HomeTab);
  await settle(() => fakeAppState.change('active'));
  expect(NavService.getCurrentRouteName()).toBe(Routes.ProfileTab);
  // A link that was kept after its use would lead to the profile again on this second return.
  await settle(() => {
    NavService.navigate(Routes.HomeTab);
    fakeAppState.change('inactive');
    fakeAppState.change('active');
  });
  expect(NavService.getCurrentRouteName()).toBe(Routes.HomeTab);
});

test('an unreadable record costs neither the other news nor the progress of the check', async () => {
  await startWithoutLiveMessages();
  // Of the three records one is null, one has no message and one has a message with a null source.
  // A single notification is expected from them, and the timestamp 42 is stored all the same.
  const news = { interviewId: 'chat-elsewhere', userId: 'ana', message: { source: null } };
  const body = { response: [null, { interviewId: CHAT, userId: 'ana' }, news], sync_timestamp: 42 };
  // With status 200 and a body, this replaces the answer instead of making the request fail.
  backend.fail('GET /main/api/v2/messages', 200, { body });
  await receive(CHECK);
  expect(fakePushNotifications.presented).toMatchObject([{ data: { type: 'message' } }]);
  expect(getState().user.syncTimestamp).toBe(42);
});

test('a polite push raises the notification that it carries as one to share, and none without words', async () => {
  await renderApp();
  const type = 'launch_polite_notification';
  // This push carries no notification and the next one a number for its message, so neither may
  // add to the list, which ends with one entry. The third one's own type, 'other', gives way to
  // 'share'.
  await receive({ type });
  await receive({ type, notification: { message: 7 } });
  await receive({ type, notification: { message: 'Tell a friend', title: 'Feeling better?', type: 'other' } }, true);
  expect(fakePushNotifications.presented).toMatchObject([
    { message: 'Tell a friend', title: 'Feeling better?', data: { type: 'share', foreground: true } },
  ]);
});
