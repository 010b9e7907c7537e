import { fakeConfiguration } from '#/platform/src/configuration/fake';
import { fakeContentService } from '#/platform/src/content-service/fake';
import type { ContentChanges, ContentRecord } from '#/platform/src/content-service/types';
import { files } from '#/platform/src/files';
import { fakeFiles } from '#/platform/src/files/fake';
import { fakeKeyValueStore } from '#/platform/src/key-value-store/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { settleOnce } from '#/utils/src/async/settle-once';
import { configuration } from '#/utils/src/configuration/configuration';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import { completeSeed } from './complete-seed';
import type { ContentBundle } from './content-bundle';
import { BUNDLE_TYPE_COMPLEMENTARY, BUNDLE_TYPE_SYNCED, getBundle } from './get-bundle';
import { readBundlePackage } from './seed';

const FILE = `${files.documentsFolder}/contentful-bundle.json`;

function text(id: string, values: Record<string, string>): ContentRecord {
  const fields = Object.entries(values).map(([name, value]) => [name, { 'en-US': value }]);
  return {
    sys: { id, type: 'Entry', contentType: { sys: { id: 'appStrings' } } },
    fields: Object.fromEntries(fields),
  };
}

function changes(changed: Partial<ContentChanges>): ContentChanges {
  return { entries: [], assets: [], deletedEntries: [], deletedAssets: [], nextSyncToken: 'second', ...changed };
}

async function load() {
  const kinds: string[] = [];
  const bundle = await getBundle((_, kind) => kinds.push(kind));
  return { kinds, bundle };
}

let seed: ContentBundle;

beforeEach(async () => {
  Container.registerProvider(Ids.Vezodadev, () => new Vezodadev());
  fakeFiles.reset();
  fakeKeyValueStore.reset();
  fakeConfiguration.reset();
  configuration.set('ZELK_CONTENTFUL_ACCESS_TOKEN', 'token');
  configuration.set('ZELK_CONTENTFUL_SPACE', 'space');
  configuration.set('ZELK_CONTENTFUL_HOST', 'content.invalid');
  fakeContentService.calls.length = 0;
  fakeContentService.answer = changes({});
  seed = await completeSeed();
});

test('the first start takes the seed and asks for all content', async () => {
  const { kinds, bundle } = await load();
  expect(kinds).toEqual([BUNDLE_TYPE_COMPLEMENTARY]);
  expect(bundle).toEqual(seed);
  expect(JSON.parse(await files.readText(FILE))).toEqual(seed);
  expect(fakeContentService.calls).toEqual([expect.objectContaining({ nextSyncToken: undefined })]);
});

test('somebody is welcomed before all content is read, and nothing is asked of the service until then', async () => {
  const welcome = settleOnce<void>();
  const heard: string[] = [];
  const waits = { beforeSeed: welcome.promise, beforeSynchronisation: welcome.promise };
  const loading = getBundle((_, kind) => heard.push(kind), waits);
  await new Promise(setImmediate);
  expect([heard, fakeContentService.calls]).toEqual([[], []]);
  welcome.resolve();
  await loading;
  expect(heard).toEqual([BUNDLE_TYPE_COMPLEMENTARY]);

  // What the device has kept is there at once.
  const later = settleOnce<void>();
  void getBundle((_, kind) => heard.push(kind), { beforeSeed: later.promise, beforeSynchronisation: later.promise });
  await new Promise(setImmediate);
  expect(heard).toHaveLength(2);
  expect(fakeContentService.calls).toHaveLength(1);
});

test.each([
  ['content.invalid', 'https://content.invalid/pictures/body_front.svg'],
  ['http://localhost:4000/content', 'http://localhost:4000/content/pictures/body_front.svg'],
  [undefined, expect.stringMatching(/^data:image\/svg\+xml,%3Csvg.*%3C%2Fsvg%3E$/)],
])('before any synchronisation the medical content is there, with its pictures at %s', async (host, url) => {
  configuration.set('ZELK_CONTENTFUL_HOST', host);
  fakeContentService.answer = new Error('offline');
  const { entries, assets } = (await load()).bundle;
  expect(entries.map(({ sys }) => sys.contentType?.sys.id)).toEqual(
    expect.arrayContaining(['symptom', 'attributeValue', 'condition', 'coordinates']),
  );
  expect(assets.find(({ sys }) => sys.id === 'body_front')?.fields.file).toMatchObject({ 'en-US': { url } });
});

const brought = text('new', { key: 'a', value: 'A', pravel_value: 'Ours' });

test('what has changed is used, kept and built upon', async () => {
  fakeContentService.answer = changes({ ...seed, entries: [...seed.entries, brought] });
  const { kinds } = await load();
  expect(kinds).toEqual([BUNDLE_TYPE_COMPLEMENTARY, BUNDLE_TYPE_SYNCED]);

  fakeContentService.answer = changes({ deletedEntries: [{ sys: { id: 'new' } }], nextSyncToken: 'third' });
  const heard: ContentRecord[][] = [];
  await getBundle(({ entries }) => heard.push(entries));
  expect(fakeContentService.calls[1]?.nextSyncToken).toBe('second');
  expect(heard[0]).toContainEqual(text('new', { key: 'a', value: 'A' }));
  expect(heard[1]).toEqual(seed.entries);
});

test('a build for editors shows their drafts, which the service always gives as a whole', async () => {
  configuration.set('ZELK_CONTENTFUL_PREVIEW_TOKEN', 'drafts');
  await load();
  configuration.set('ZELK_CONTENTFUL_PREVIEW_HOST', 'preview.invalid');
  fakeContentService.answer = changes({ entries: [...seed.entries, brought] });
  await load();
  fakeContentService.answer = changes({ entries: seed.entries });
  expect((await load()).bundle.entries).toEqual(seed.entries);
  const published = { accessToken: 'token', space: 'space', host: 'content.invalid' };
  const drafts = { accessToken: 'drafts', space: 'space', host: 'preview.invalid' };
  expect(fakeContentService.calls).toEqual([published, drafts, drafts].map((settings) => ({ settings })));
});

test("a partner's edition keeps its own words", async () => {
  configuration.set('PARTNER_TYPE', 'pravel');
  fakeContentService.answer = changes({ entries: [brought] });
  const { bundle } = await load();
  expect(bundle.entries).toContainEqual(text('new', { key: 'a', value: 'Ours' }));
});

test.each([
  ['half a file', () => files.writeText(FILE, '{"entries": [')],
  ['no pictures', () => files.writeText(FILE, JSON.stringify({ entries: [brought], assets: [] }))],
  ['a full disk', () => Object.assign(fakeFiles, { error: new Error('no space') })],
  ['no service', () => Object.assign(fakeContentService, { answer: new Error('offline') })],
])('with %s the app has the texts of its seed', async (_, spoil) => {
  await load();
  await spoil();
  expect((await load()).bundle).toEqual(seed);
});

test('without a service, pictures that did not load cost no text of the first screens, and the next start has them', async () => {
  configuration.set('ZELK_CONTENTFUL_HOST', undefined);
  jest.doMock('./assets/pictures.json', () => {
    throw new Error('offline');
  });
  expect((await load()).bundle).toEqual(readBundlePackage());
  jest.dontMock('./assets/pictures.json');
  expect((await load()).bundle.assets).toHaveLength(seed.assets.length);
});

test('an update of the app brings its own words, has all content fetched anew, and loses nothing until then', async () => {
  const [first, ...others] = seed.entries;
  const older = text(first?.sys.id ?? '', { key: 'b', value: 'Older words' });
  fakeContentService.answer = changes({ ...seed, entries: [...others, older, brought] });
  await load();
  fakeKeyValueStore.items.clear();
  fakeContentService.answer = new Error('offline');
  const { bundle } = await load();
  expect(fakeContentService.calls[1]?.nextSyncToken).toBeUndefined();
  expect(bundle.entries).toHaveLength(seed.entries.length + 1);
  expect(bundle.entries).not.toContainEqual(older);

  // What the service no longer has goes with the next full answer.
  fakeContentService.answer = changes({ entries: seed.entries });
  expect((await load()).bundle.entries).toEqual(seed.entries);
});

test.each([
  ['ZELK_CONTENTFUL_HOST', 'moved.invalid'],
  ['ZELK_CONTENTFUL_SPACE', 'another'],
])('after a change of %s the new service is asked for all content', async (key, value) => {
  fakeContentService.answer = changes({ ...seed, entries: [...seed.entries, brought] });
  await load();
  configuration.set(key, value);
  fakeContentService.answer = changes({ ...seed, nextSyncToken: 'third' });
  expect((await load()).bundle.entries).toEqual(seed.entries);
  await load();
  expect(fakeContentService.calls.map(({ nextSyncToken }) => nextSyncToken)).toEqual([undefined, undefined, 'third']);
});

test('what an update brings is in use before it is written to the device', async () => {
  const writesWhenGiven: number[] = [];
  const write = jest.spyOn(fakeFiles.contents, 'set');
  await getBundle(() => writesWhenGiven.push(write.mock.calls.length));
  expect([writesWhenGiven[0], write.mock.calls.length > 0]).toEqual([0, true]);
  write.mockRestore();
});

test('an unreadable record costs no other', async () => {
  const unreadable = [null, { sys: brought.sys }, { sys: { id: 'odd', contentType: {} }, fields: {} }];
  fakeContentService.answer = changes({ entries: [...JSON.parse(JSON.stringify(unreadable)), brought] });
  expect((await load()).bundle.entries).toEqual([text('new', { key: 'a', value: 'A' })]);
});

test('one synchronisation runs at a time', async () => {
  await Promise.all([load(), load()]);
  expect(fakeContentService.calls).toHaveLength(1);
});
