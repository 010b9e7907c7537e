/*
 * Replays a kill of the app at every recorded moment of a login, a change of member and a logout.
 * The recorder copies the fake disks before the first change and after each one; every copy is
 * then started with a new store, and the test asks whom the app opens for. The answers, in order,
 * must move from one member to none or to the next, with tokens and user belonging together at
 * each step.
 */
import { configureStore, createListenerMiddleware, Tuple } from '@reduxjs/toolkit';
import { jwtDecode } from 'jwt-decode';
import { fakeFiles } from '#/platform/src/files/fake';
import { fakeKeyValueStore } from '#/platform/src/key-value-store/fake';
import { fakeSecureStorage } from '#/platform/src/secure-storage/fake';
import { configuration } from '#/utils/src/configuration/configuration';
import { EVENT_LOGIN_DID_FINISH, waitOnce } from '#/utils/src/events/events';
import { PartnerType } from '#/wire/src/editions';
import { confirmLoginSuccess } from '../actions/user/user-actions';
import { type RootState, rootReducer } from '../store/root-reducer';
import { writeNow } from '../store/state-writer';
import { dispatch, getState, setStore } from '../store/store-holder';
import { StoreLoader } from '../store/store-loader';
import { hasAccount, id, isReady } from '../store/user/user-selectors';
import { tokens } from '../utils/encryption-manager/tokens';
import { unfinishedLogin } from '../utils/login/unfinished-login';
import { logout } from '../utils/logout/logout';
import { finishInterruptedLogin } from './finish-interrupted-login';
import { agrees, signIn, startApp } from './test/start-app';

startApp();

/** All that a phone keeps when the app is killed. */
const disks: Map<string, unknown>[] = [fakeFiles.contents, fakeSecureStorage.entries, fakeKeyValueStore.items];
/**
 * One map per disk in the order of the list above: files, secure storage, key-value store. start
 * pairs them by index.
 */
type Phone = typeof disks;

/** What the phone kept before the first change of a disk and after each. */
async function record(act: () => Promise<void>): Promise<Phone[]> {
  const states: Phone[] = [];
  // Copies the maps, since the disks themselves go on changing.
  const keep = () => void states.push(disks.map((disk) => new Map(disk)));
  keep();
  for (const disk of disks) {
    jest.spyOn(disk, 'set').mockImplementation((name, value) => {
      // The spy sits on the disk itself, so the real method is reached through the prototype;
      // calling disk.set here would run into the spy again.
      Map.prototype.set.call(disk, name, value);
      keep();
      return disk;
    });
    jest.spyOn(disk, 'delete').mockImplementation((name) => {
      const isFound = Map.prototype.delete.call(disk, name);
      keep();
      return isFound;
    });
  }
  await act();
  // State that still waits to be written belongs to the recording, so it is flushed before the
  // spies are removed.
  await writeNow();
  jest.restoreAllMocks();
  return states;
}

/** Starts the app on what the phone kept. */
async function start(phone?: Phone): Promise<void> {
  // What the former run still has to write must not land among it.
  await writeNow();
  for (const [index, disk] of disks.entries()) {
    // Cleared and refilled in place, because these are the very maps that the fakes use.
    disk.clear();
    for (const [name, value] of phone?.[index] ?? []) disk.set(name, value);
  }
  const workers = createListenerMiddleware<RootState>();
  const store = configureStore({ reducer: rootReducer, middleware: () => new Tuple(workers.middleware) });
  setStore(store);
  const loader = new StoreLoader(store, workers);
  // Store and tokens have to be loaded before the interrupted login is looked at: finishing it
  // depends on whether a user is in the store and whether tokens are held.
  await loader.loadStore();
  await loader.restored;
  await tokens.loadSerializedTokens();
  await finishInterruptedLogin();
}

/** Whom the app opens for. Tokens are held for a whole member alone. */
function whoIsIn(): string | undefined {
  const { accessToken } = tokens.getAccountsTokens();
  if (!accessToken) return undefined;
  const state = getState();
  expect([isReady(state), hasAccount(state)]).toEqual([true, true]);
  expect(jwtDecode(accessToken)).toMatchObject({ identity: id(state) });
  return id(state);
}

async function logIn(who: 'ana' | 'ben'): Promise<void> {
  const isInPlaceOfAnother = !!id(getState());
  dispatch(confirmLoginSuccess(await signIn(who)));
  if (isInPlaceOfAnother) await agrees();
  await waitOnce(EVENT_LOGIN_DID_FINISH);
  // The finish event is emitted before keepMember runs, so writes can still follow it. Waiting
  // until the login is no longer noted as unfinished keeps them inside the recording.
  while (await unfinishedLogin.isNoted()) await new Promise((resolve) => setTimeout(resolve, 1));
}

// A partner's members need both pairs of tokens.
describe.each([PartnerType.Zelk, PartnerType.PRAVEL])('%s: an app that is killed at any moment', (edition) => {
  beforeEach(async () => {
    configuration.set('PARTNER_TYPE', edition);
    await start();
  });

  test.each([
    ['a login', async () => {}, () => logIn('ana'), [undefined, 'ana']],
    ['a login in place of another member', () => logIn('ana'), () => logIn('ben'), ['ana', undefined, 'ben']],
    ['a logout', () => logIn('ana'), logout, ['ana', undefined]],
  ])('of %s starts with one member or with none', async (_, prepare, act, expected) => {
    // Happens before the recording, so the first state in it is the phone just before the act.
    await prepare();
    const found: (string | undefined)[] = [];
    for (const phone of await record(act)) {
      await start(phone);
      found.push(whoIsIn());
    }
    // Neighbouring repeats collapse: ana, ana, none, ben, ben becomes ana, none, ben. A state that
    // fell back to an earlier member would show up as an additional entry.
    expect(found.filter((who, index) => index === 0 || who !== found[index - 1])).toEqual(expected);
  });
});

test('an app that was deleted has left its tokens in the keychain; installed again, it takes them away', async () => {
  await start();
  await logIn('ana');
  const keychain = new Map(fakeSecureStorage.entries);
  // Files and key-value store start out empty, as after a new installation, while the secure
  // storage is as ana's login left it.
  await start([new Map(), keychain, new Map()]);
  expect(whoIsIn()).toBeUndefined();
  expect([...fakeSecureStorage.entries.keys()].filter((server) => server.includes('Tokens'))).toEqual([]);
});
