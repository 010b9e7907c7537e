/*
 * Plays two starts of the app against a local backend, with an edit to one text in between, and
 * reads that text through Content each time.
 */
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { configuration } from '#/utils/src/configuration/configuration';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import { serveOnFreePort } from '../../../../../local-backend/src/serve-on-free-port';
import { Content } from './content';
import { drelmContentful } from './content-store';
import { getBundle } from './get-bundle';

// The vendor's own client in place of the fake.
jest.mock('#/platform/src/content-service', () => jest.requireActual('#/platform/src/content-service/index'));

let backend: Awaited<ReturnType<typeof serveOnFreePort>>;
beforeAll(async () => {
  backend = await serveOnFreePort();
});
afterAll(() => backend.close());

test('a text that an editor changes reaches the app with its next start', async () => {
  Container.registerProvider(Ids.Vezodadev, () => new Vezodadev());
  configuration.set('ZELK_CONTENTFUL_ACCESS_TOKEN', 'token');
  configuration.set('ZELK_CONTENTFUL_SPACE', 'space');
  configuration.set('ZELK_CONTENTFUL_HOST', `${backend.url}/content`);
  const content = new Content();
  // One call stands for one start: the bundle's entries and assets go into the shared store that
  // Content reads from.
  const start = () => getBundle(({ entries, assets }) => drelmContentful.updateData(entries, assets));
  expect(content.getString('onboarding.title')).toBe('Care that knows you');

  // The first start comes before the edit and must leave the text as it was, so the later change
  // can be traced to the edit alone.
  await start();
  expect(content.getString('onboarding.title')).toBe('Care that knows you');
  await fetch(`${backend.url}/control/content/appStrings/onboarding.title`, {
    method: 'PUT',
    body: JSON.stringify({ value: 'Hello {{name}}' }),
  });
  await start();
  // The apostrophe shows that a value is put into the placeholder without being escaped.
  expect(content.getString('onboarding.title', '', { name: "O'Brien" })).toBe("Hello O'Brien");
});
