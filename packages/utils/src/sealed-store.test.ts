import { fakeFiles } from '#/platform/src/files/fake';
import { fakeKeyValueStore } from '#/platform/src/key-value-store/fake';
import { Ids } from '#/services/src/ids';
import { provideService } from '#/services/src/testing/provide-service';
import { endSession } from './async/session-scope';
import { SealedStore } from './sealed-store';

const FORMER = '@@Drelm/Message/draft/';

const isUsedBy = (userId: string) => provideService(Ids.UserProvider, { userId });
const hasKey = (secretKey: string | null) =>
  provideService(Ids.EncryptionManager, { getStoreKey: async () => ({ secretKey }) });

/** As at a start of the app. */
const start = () => new SealedStore();

beforeEach(() => {
  fakeKeyValueStore.reset();
  fakeFiles.reset();
  isUsedBy('ana-rivera');
  hasKey('key of the state');
});

/** Sealed texts and hashed names are letters by chance: only a longer word can't be among them. */
const onDevice = () => JSON.stringify([...fakeKeyValueStore.items]);

test('what is kept can’t be read on the device, also by its name, and is there at the next start', async () => {
  await start().write('chat-of-leo', 'My rash itches');
  expect(fakeKeyValueStore.items.size).toBe(1);
  expect(onDevice()).not.toMatch(/-leo|-rivera|itches/);
  expect(await start().read('chat-of-leo')).toBe('My rash itches');
  isUsedBy('ben');
  const ofBen = start();
  expect([await ofBen.read('chat-of-leo'), await ofBen.readAll()]).toEqual([undefined, []]);
  await ofBen.clearOthers();
  expect(fakeKeyValueStore.items.size).toBe(0);
});

test('of writes side by side the last one counts, and none comes after the end of the session', async () => {
  const store = start();
  await Promise.all([store.write('chat', 'It'), store.write('chat', 'It hurts'), store.write('sent', { text: 'one' })]);
  expect(await store.read('chat')).toBe('It hurts');
  const late = store.write('chat', 'It hurts here');
  endSession();
  await late;
  expect(await store.read('chat')).toBe('It hurts');
});

test('without the key nothing is written in the clear, and what is sealed stays', async () => {
  await start().write('former', 'words');
  const sealed = onDevice();
  hasKey(null);
  const store = start();
  await store.write('chat', 'It hurts');
  expect([await store.read('chat'), await store.read('former'), onDevice()]).toEqual(['It hurts', undefined, sealed]);
  isUsedBy('ben');
  await store.clearOthers();
  isUsedBy('ana-rivera');
  expect(await store.read('chat')).toBeUndefined();
  hasKey('key of the state');
  expect(await start().read('former')).toBe('words');
});

test('what a former version has left in the clear is sealed where it still counts, and else deleted', async () => {
  const unsent = { answer: { data: { text: 'one' } } };
  const left = {
    'case-1': 'It hurts',
    'case-1/unsent/17': unsent,
    'payments/attempts/1': { key: '1' },
    'case-1/message-2': 'A typed answer',
    'case-1/prescription': { dose: '10 mg' },
    'a child': { name: 'Leo' },
    'blood pressure of leo in case-1': { entry: { systolic: '180' }, saved: [] },
  };
  for (const [id, value] of Object.entries(left)) {
    fakeKeyValueStore.items.set(FORMER + id, typeof value === 'string' ? value : JSON.stringify(value));
  }
  const entries = await start().readAll();
  expect(Object.fromEntries(entries.map(({ id, value }) => [id, value]))).toEqual({
    'case-1': 'It hurts',
    'case-1/unsent/17': unsent,
    'payments/attempts/1': { key: '1' },
  });
  expect(onDevice()).not.toMatch(/Message|It hurts|10 mg|"Leo/);
});

test('without the key what a former version has left in the clear is deleted at the logout', async () => {
  hasKey(null);
  fakeKeyValueStore.items.set(`${FORMER}case-1`, 'It hurts');
  const store = start();
  expect(await store.readAll()).toEqual([]);
  fakeFiles.error = new Error('refused');
  await store.clear();
  expect(onDevice()).toBe('[]');
});
