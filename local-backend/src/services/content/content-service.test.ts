import { contentService } from '#/platform/src/content-service/index';
import type { ContentRecord } from '#/platform/src/content-service/types';
import { serveOnFreePort } from '../../serve-on-free-port';
import { seedRecords } from './seed-records';
import { staticContent } from './static-content';

let backend: Awaited<ReturnType<typeof serveOnFreePort>>;

beforeAll(async () => {
  backend = await serveOnFreePort();
});
afterAll(() => backend.close());

const sync = (token?: string) =>
  contentService.sync({ accessToken: 'token', space: 'space', host: `${backend.url}/content` }, token);

const steer = (method: string, path: string, body?: object) =>
  fetch(`${backend.url}/control/${path}`, { method, body: JSON.stringify(body) });

const find = (records: ContentRecord[], id: string) => records.find(({ sys }) => sys.id === id);

test('the first synchronisation brings everything, the next ones only what changed', async () => {
  const first = await sync();
  expect(find(first.entries, 'appStrings.common.continue')?.fields).toEqual({
    key: { 'en-US': 'common.continue' },
    value: { 'en-US': 'Continue', 'es-US': 'Continuar' },
  });
  const linked = find(first.entries, 'symptom.headache')?.fields.svgImage2?.['en-US'];
  expect(linked).toMatchObject({ sys: { type: 'Link', linkType: 'Asset', id: 'headache' } });
  const file = find(first.assets, 'headache')?.fields.file?.['en-US'];
  expect(file).toMatchObject({ url: `${backend.url}/content/pictures/headache.svg` });
  expect((await fetch(`${backend.url}/content/pictures/headache.svg`)).headers.get('content-type')).toContain('svg');

  expect(await sync(first.nextSyncToken)).toMatchObject({
    entries: [],
    assets: [],
    nextSyncToken: first.nextSyncToken,
  });

  await steer('PUT', 'content/appStrings/common.continue', { value: 'Go on' });
  await steer('DELETE', 'content/appStrings/common.close');
  const second = await sync(first.nextSyncToken);
  expect(second.entries.map(({ fields }) => fields.value)).toEqual([{ 'en-US': 'Go on', 'es-US': 'Continuar' }]);
  expect(second.deletedEntries.map(({ sys }) => sys.id)).toEqual(['appStrings.common.close']);

  await steer('POST', 'reset');
  const afterReset = await sync(second.nextSyncToken);
  expect(afterReset.entries).toHaveLength(first.entries.length);
});

test.each([
  [{ locale: 'en-US' }, 'People like you'],
  [{ locale: 'es-MX' }, 'Personas como usted'],
  [{ locale: 'en-US', is_child: true }, 'Children like {{dependent_member_name}}'],
])('the static content for %p', (context, title) => {
  expect(staticContent({ appStrings: ['chat.plm.title', 'no.such.key'] }, context, backend.url)).toEqual({
    appStrings: { 'chat.plm.title': title },
  });
});

test('interviews, results and landing pages have Spanish for all their words', () => {
  const holdsWords =
    /^(name|header|title|description|secCard|footnote|text|textPaid|card\w*itle|\w*[pP]rompt|\w*[dD]isplayValue|detailed_\w+)$/;
  const inEnglishOnly = seedRecords
    .filter(({ sys }) => sys.type === 'Entry')
    .flatMap(({ fields }) => Object.entries(fields))
    .flatMap(([name, value]) => (holdsWords.test(name) && !value['es-US'] ? [value['en-US']] : []));
  // These are the same in both.
  expect([...new Set(inEnglishOnly)].sort()).toEqual(['Diabetes', 'No']);
});
