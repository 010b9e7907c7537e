import { configureStore, createListenerMiddleware, Tuple } from '@reduxjs/toolkit';
import { setLocalValue } from '#/me/src/form-cache/me-form-cache-actions';
import { fakeAlerts } from '#/platform/src/alerts/fake';
import { fakeAppState } from '#/platform/src/app-state/fake';
import { fakeFiles, files } from '#/platform/src/files/fake';
import { fakeSecureStorage } from '#/platform/src/secure-storage/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { provideContent } from '#/services/src/testing/provide-content';
import { provideService } from '#/services/src/testing/provide-service';
import { settle } from '#/testing/src/settle';
import { endSession } from '#/utils/src/async/session-scope';
import { configuration } from '#/utils/src/configuration/configuration';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import { addCase, incrementZelkMdCounter, setActiveChatData } from '../actions/chats';
import { resetForNewUser, setUserData, updateUser } from '../actions/user/user-actions';
import { tokens } from '../utils/encryption-manager/tokens';
import { setIsOpenFromNotification } from './foreground-flags';
import { type RootState, rootReducer } from './root-reducer';
import { stopWriting, writeNow } from './state-writer';
import { setStore } from './store-holder';
import { StoreLoader } from './store-loader';

const FILE = `${files.documentsFolder}/store`;
const KEY = '@Drelm/AESKeyServer_PersistedStore';

Container.registerProvider(Ids.Vezodadev, () => new Vezodadev());
provideService(Ids.ChatExternals, { notifyException: () => {} });
provideService(Ids.Analytics, { setUserIdentity: async () => {} });

const encrypt = (on: boolean) => configuration.set('ZELK_FEATURES_ENCRYPTION_ENABLED', String(on));

beforeEach(async () => {
  provideContent();
  // What the test before has left to write would land in this one's file.
  await stopWriting();
  fakeFiles.reset();
  fakeSecureStorage.reset();
  fakeAlerts.reset();
  encrypt(true);
});

function createApp() {
  const workers = createListenerMiddleware<RootState>();
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple(workers.middleware) });
  setStore(store);
  return { store, loader: new StoreLoader(store, workers) };
}

/** Starts the app anew on the same device. */
async function start() {
  const { store, loader } = createApp();
  await loader.loadStore();
  await loader.restored;
  return store;
}

/** A member logs in and uses the app, which is then closed. */
async function useApp() {
  const store = await start();
  await tokens.setAccountsTokens('access', 'refresh');
  store.dispatch(setUserData({ _id: 'user-ana', name: 'Ana Rivera', profile: { gender: 'female' } }));
  store.dispatch(addCase({ id: 'chat', type: 'intake', subject: 'sore throat', chief_case_id: 'case', visits: [] }));
  store.dispatch(
    setLocalValue({ memberId: '', questionId: 'smoker', answer: { value: 'never smoked', invalidate_previous: true } }),
  );
  store.dispatch(setActiveChatData({ chatId: 'chat', memberId: 'user-ana', chiefCaseId: 'case' }));
  store.dispatch(incrementZelkMdCounter());
  store.dispatch(setIsOpenFromNotification(true));
  await writeNow();
  const state: RootState = JSON.parse(JSON.stringify(store.getState()));
  return state;
}

const hasTokens = () => fakeSecureStorage.entries.has('@Drelm/AESKeyServer_DrelmPYTokens');

test('the next start finds the member and the chats, but neither an open chat nor a doctor session', async () => {
  const { user, chatsNew, meFormCache } = await useApp();
  expect((await start()).getState()).toMatchObject({
    user,
    meFormCache,
    chatsNew: { byId: chatsNew.byId, order: ['chat'], activeChat: null, activeChiefCaseId: null, zelkmdCounter: 0 },
    foregroundFlags: { isAppOpenFromNotification: false },
  });
  expect(hasTokens()).toBe(true);
});

test('without the key in secure storage nobody reads on the device what the store holds', async () => {
  await useApp();
  const written = [...fakeFiles.contents.values()].join();
  expect(Object.keys(JSON.parse(written))).toHaveLength(11);
  for (const secret of ['user-ana', 'Rivera', 'female', 'sore throat', 'never smoked', 'en-US']) {
    expect(written).not.toContain(secret);
  }
  // Nothing is told by what stays the same either.
  const { chats, payments } = JSON.parse(written);
  expect(chats).not.toBe(payments);
});

test('a store that can not be decrypted logs the member out once, and is written anew', async () => {
  await useApp();
  fakeSecureStorage.entries.delete(KEY);
  const store = await start();
  expect(store.getState().user._id).toBeUndefined();
  expect(store.getState().chatsNew.order).toEqual([]);
  expect(hasTokens()).toBe(false);

  await tokens.setAccountsTokens('access', 'refresh');
  store.dispatch(setUserData({ _id: 'ben' }));
  await writeNow();
  expect((await start()).getState().user._id).toBe('ben');
  expect(hasTokens()).toBe(true);
});

test('while the key can not be read nothing is written, and the stored copy goes when somebody else logs in', async () => {
  await useApp();
  const before = fakeFiles.contents.get(FILE);
  fakeSecureStorage.error = new Error('The keychain is locked');
  const store = await start();
  expect(store.getState().user._id).toBeUndefined();
  expect(tokens.hasTokens()).toBe(false);
  store.dispatch(updateUser({ name: 'Ben' }));
  await writeNow();
  expect(fakeFiles.contents.get(FILE)).toBe(before);

  store.dispatch(resetForNewUser());
  await files.exists(FILE);
  await new Promise(setImmediate);
  expect(fakeFiles.contents.size).toBe(0);
});

test('a phone that runs the app in the background before it was unlocked logs nobody out', async () => {
  await useApp();
  fakeAppState.change('background');
  fakeSecureStorage.error = new Error('The keychain is locked');
  const started = start();
  await settle();
  fakeSecureStorage.error = undefined;
  fakeAppState.change('active');
  expect((await started).getState().user._id).toBe('user-ana');
  expect(hasTokens()).toBe(true);
});

test('one damaged entry leaves the others alone', async () => {
  const { user } = await useApp();
  const stored = JSON.parse(String(fakeFiles.contents.get(FILE)));
  await files.writeText(FILE, JSON.stringify({ ...stored, chatsNew: '"00ff"', meFormCache: '"damaged"' }));
  const state = (await start()).getState();
  expect(state.user).toEqual(user);
  expect(state.chatsNew.order).toEqual([]);
  expect(state.meFormCache.pending).toEqual([]);
});

test('an app that is killed while it writes starts with the former store or with the new one', async () => {
  await useApp();
  const whole = String(fakeFiles.contents.get(FILE));
  await files.writeText(`${FILE}.next`, whole.slice(0, 100));
  expect((await start()).getState().user._id).toBe('user-ana');

  await files.writeText(`${FILE}.next`, whole);
  await files.remove(FILE);
  expect((await start()).getState().user._id).toBe('user-ana');
});

test('a file that can not be read counts as a store that can not be decrypted', async () => {
  await useApp();
  await files.writeText(FILE, '{"user":');
  expect((await start()).getState().user._id).toBeUndefined();
  expect(hasTokens()).toBe(false);
  await writeNow();
  expect(Object.keys(JSON.parse(String(fakeFiles.contents.get(FILE))))).toHaveLength(11);
});

test('a build without encryption stores plain text and asks for no key; a later one with it reads that', async () => {
  encrypt(false);
  await useApp();
  expect(String(fakeFiles.contents.get(FILE))).toContain('Rivera');
  expect(fakeSecureStorage.entries.has(KEY)).toBe(false);

  encrypt(true);
  expect((await start()).getState().user._id).toBe('user-ana');
  await writeNow();
  expect(String(fakeFiles.contents.get(FILE))).not.toContain('Rivera');
});

test.each([
  ['in', (store: ReturnType<typeof createApp>['store']) => void store.dispatch(setUserData({ _id: 'ben' })), 'ben'],
  ['out', () => void endSession(), undefined],
])('a stored copy that arrives after somebody logged %s is not theirs', async (_, act, expected) => {
  await useApp();
  const { store, loader } = createApp();
  await loader.loadStore();
  act(store);
  await loader.restored;
  expect(store.getState().user._id).toBe(expected);
  expect(hasTokens()).toBe(true);
});
