import { Hono } from 'hono';
import { init } from '#/drelmpy-http-api-client/src/client';
import { fakeKeyValueStore } from '#/platform/src/key-value-store/fake';
import { settleOnce } from '#/utils/src/async/settle-once';
import { serveOnFreePort } from '../../../../../local-backend/src/serve-on-free-port';
import { Content } from './content';
import { drelmContentful } from './content-store';

const content = new Content();
const backend = new Hono();
let answer: (locale: string) => Promise<Response> | Response;
backend.post('/content/static_with_context', async ({ req }) => answer((await req.json()).contentContext.locale));

let server: Awaited<ReturnType<typeof serveOnFreePort>>;
beforeAll(async () => {
  server = await serveOnFreePort(backend);
  init({ baseUrl: server.url }, { isBot: false, locale: 'en-US', os: 'ios' });
});
afterAll(() => server.close());

const titleIs = (title: string) => Response.json({ appStrings: { 'chat.plm.title': title } });

beforeEach(() => {
  fakeKeyValueStore.reset();
  drelmContentful.change({ staticContent: undefined, locale: 'en-US' });
});

test('texts for the member are used at once and by the next start', async () => {
  answer = () => titleIs('People like you');
  await content.fetchStaticContent();
  expect(content.getString('chat.plm.title')).toBe('People like you');

  drelmContentful.change({ staticContent: undefined });
  const stored = await content.getStaticContentFromStorage();
  content.setStaticContentCache(stored ?? {});
  expect(content.getString('chat.plm.title')).toBe('People like you');

  await content.clearStaticContentFromStorage();
  expect(await content.getStaticContentFromStorage()).toBeUndefined();
});

test.each([
  ['a failure', () => Response.json({}, { status: 500 })],
  ['a page', () => new Response('<html>Sign in to this network</html>')],
])('%s in place of texts does not stop the start', async (_, failure) => {
  answer = failure;
  await content.fetchStaticContent();
  expect(await content.getStaticContentFromStorage()).toBeUndefined();
  expect(content.getString('chat.plm.title', 'People')).toBe('People');
});

test('a damaged stored copy is none', async () => {
  fakeKeyValueStore.items.set('@@DRELM/STATIC_CONTENT', '{"locale":');
  expect(await content.getStaticContentFromStorage()).toBeUndefined();
});

test('a late answer in the former language changes nothing', async () => {
  const late = settleOnce<Response>();
  answer = (locale) => (locale === 'en-US' ? late.promise : titleIs('Personas como usted'));
  const inEnglish = content.fetchStaticContent();
  content.locale = 'es-US';
  await content.fetchStaticContent();
  late.resolve(titleIs('People like you'));
  await inEnglish;
  expect(content.getString('chat.plm.title')).toBe('Personas como usted');
});
