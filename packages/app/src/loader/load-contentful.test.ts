import { setTimeout as delay } from 'node:timers/promises';
import { fakeAppState } from '#/platform/src/app-state/fake';
import { fakeContentService } from '#/platform/src/content-service/fake';
import { fakeFiles } from '#/platform/src/files/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { settleOnce } from '#/utils/src/async/settle-once';
import { configuration } from '#/utils/src/configuration/configuration';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import { completeSeed } from '../utils/contentful/complete-seed';
import { drelmContentful } from '../utils/contentful/content-store';
import { noteFirstScreen } from './first-screen';
import { fetchNewestContent, keepContentNew, loadContentful, newestContent } from './load-contentful';

const MINUTE = 60 * 1000;

const question = {
  sys: { id: 'new', type: 'Entry', contentType: { sys: { id: 'appStrings' } } },
  fields: { key: { 'en-US': 'new' }, value: { 'en-US': 'Does it itch?' } },
};
const changes = { entries: [], assets: [], deletedEntries: [], deletedAssets: [], nextSyncToken: 'next' };

test('who comes back after an hour has what was published meanwhile, and keeps it on a full device', async () => {
  Container.registerProvider(Ids.Vezodadev, () => new Vezodadev());
  for (const name of ['ACCESS_TOKEN', 'SPACE', 'HOST']) configuration.set(`ZELK_CONTENTFUL_${name}`, name);
  await noteFirstScreen();
  keepContentNew();
  // Phones also say so while the app starts.
  fakeAppState.change('active');
  await newestContent();
  expect(fakeContentService.calls).toHaveLength(0);

  const { entries, assets } = await completeSeed();
  fakeContentService.answer = { ...changes, entries, assets };
  await loadContentful();

  const clock = jest.spyOn(Date, 'now');
  const comesBackAfter = async (minutes: number) => {
    clock.mockReturnValue(Date.now() + minutes * MINUTE);
    fakeAppState.change('active');
    await newestContent();
    return drelmContentful.getField({ type: 'appStrings', code: 'new' });
  };
  fakeFiles.error = new Error('no space');
  fakeContentService.answer = { ...changes, entries: [question] };

  expect(await comesBackAfter(50)).toBeUndefined();
  expect(await comesBackAfter(11)).toBe('Does it itch?');
  fakeContentService.answer = new Error('offline');
  expect(await comesBackAfter(61)).toBe('Does it itch?');
  expect(fakeContentService.calls).toHaveLength(3);
});

test('what is asked for while other content is on its way is the newest, also the second time', async () => {
  const earlier = settleOnce<typeof changes>();
  fakeContentService.answer = earlier.promise;
  void loadContentful();
  await delay(0);
  void fetchNewestContent();
  const fetching = fetchNewestContent();
  const fields = { ...question.fields, value: { 'en-US': 'Does it burn?' } };
  fakeContentService.answer = delay(50, { ...changes, entries: [{ ...question, fields }] });
  earlier.resolve(changes);
  await fetching;
  expect(drelmContentful.getField({ type: 'appStrings', code: 'new' })).toBe('Does it burn?');
});
