import { fakeAppState } from '#/platform/src/app-state/fake';
import { fakePushNotifications } from '#/platform/src/push-notifications/fake';
import { logIn, logOut } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { clear } from '../../actions/auth';
import { Loader } from '../../loader/loader';
import { stopWriting } from '../../store/state-writer';
import { store } from '../../store/store';
import { RootRouter } from '../root-router';

const CHAT = 'chat-waiting-for-clinician';
const CHECK = { type: 'check_new_messages' };

/** The member has used the app, which the system then ended, and starts again for a push. */
async function startForPush() {
  await new Loader().load(store);
  await stopWriting();
  store.dispatch(clear());
  fakeAppState.change('background');
  const router = new RootRouter();
  router.activate();
  const hear = (data: Record<string, unknown>) =>
    router.getInteractor().hearSilentPush({ data, userInteraction: false, foreground: false });
  return { router, hear };
}

test('a silent push starts the app without its screens and announces the news, once', async () => {
  await logIn('ana');
  const messages = [{ type: 'text', source: 'virtual_doctor', data: { text: 'Hello' } }];
  await backend.control(`POST /chats/${CHAT}/messages`, { messages });
  const { router, hear } = await startForPush();
  await hear(CHECK);
  expect(fakePushNotifications.presented).toMatchObject([
    { message: expect.any(String), data: { notificationLaunchData: { type: 'launch_chat', chatId: CHAT } } },
  ]);
  await hear(CHECK);
  expect(fakePushNotifications.presented).toHaveLength(1);
  router.deactivate();
});

test('nobody is told of anything once the member has logged out', async () => {
  await logIn('ana');
  await logOut();
  const { router, hear } = await startForPush();
  await hear({ type: 'launch_polite_notification', notification: { message: 'How is your cough, Ana?' } });
  expect(fakePushNotifications.presented).toEqual([]);
  router.deactivate();
});
