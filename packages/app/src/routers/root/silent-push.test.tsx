/*
 * Runs the root router without screens, as when the system starts the app for a silent push, and
 * checks what gets presented. The tests put state on the fake disk, end the app and start a new
 * router in the background. Store, disk and backend outlive a router, so endApp has to imitate the
 * loss of memory.
 */
import { fakeAppState } from '#/platform/src/app-state/fake';
import { fakeFiles } from '#/platform/src/files/fake';
import { fakePushNotifications } from '#/platform/src/push-notifications/fake';
import { logIn, logOut } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { clear } from '../../actions/auth';
import { Loader } from '../../loader/loader';
import { stopWriting, writeNow } from '../../store/state-writer';
import { store } from '../../store/store';
import { RootRouter } from '../root-router';

const CHAT = 'chat-waiting-for-clinician';
const CHECK = { type: 'check_new_messages' };

let router: RootRouter;

async function useApp() {
  await new Loader().load(store);
  await writeNow();
  await endApp();
}

/** By the system, without a warning: only what is on the disk by now stays. */
async function endApp() {
  // Copied before writing stops and put back afterwards, so that nothing stopWriting may still
  // write counts as saved. The store is cleared last, when that can't reach the disk any more.
  const kept = new Map(fakeFiles.contents);
  await stopWriting();
  fakeFiles.contents = kept;
  store.dispatch(clear());
}

function startForPush() {
  fakeAppState.change('background');
  router = new RootRouter();
  router.activate();
}

/**
 * With foreground false the push takes the path through answerInBackground.
 */
const hear = (data: Record<string, unknown>) =>
  router.getInteractor().hearSilentPush({ data, userInteraction: false, foreground: false });

const write = () =>
  backend.control(`POST /chats/${CHAT}/messages`, {
    messages: [{ type: 'text', source: 'virtual_doctor', data: { text: 'Hello' } }],
  });

afterEach(() => router.deactivate());

test('a silent push starts the app without its screens and announces the news, once', async () => {
  await logIn('ana');
  await useApp();
  await write();
  startForPush();
  await hear(CHECK);
  expect(fakePushNotifications.presented).toMatchObject([
    { message: expect.any(String), data: { notificationLaunchData: { type: 'launch_chat', chatId: CHAT } } },
  ]);
  await hear(CHECK);
  expect(fakePushNotifications.presented).toHaveLength(1);

  // A new start knows of the announcement just from the disk. Without the writeNow that ends
  // answerInBackground, the chat would be announced again.
  await endApp();
  router.deactivate();
  startForPush();
  await hear(CHECK);
  expect(fakePushNotifications.presented).toHaveLength(1);
});

test('whoever opens the app before the push was answered sees the news there', async () => {
  await logIn('ana');
  await useApp();
  await write();
  startForPush();
  const release = backend.hold('GET /main/pubkey');
  const heard = hear(CHECK);
  // The push still says foreground false, but answerInBackground reads the app state after loading
  // and passes on true.
  fakeAppState.change('active');
  await release();
  await heard;
  expect(fakePushNotifications.presented).toEqual([]);
});

test('nobody is told of anything once the member has logged out', async () => {
  await logIn('ana');
  // Logging out comes before the state is saved, so the new start finds nobody logged in and stops
  // before the handlers.
  await logOut();
  await useApp();
  startForPush();
  await hear({ type: 'launch_polite_notification', notification: { message: 'How is your cough, Ana?' } });
  expect(fakePushNotifications.presented).toEqual([]);
});
