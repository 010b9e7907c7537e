import { buildConfiguration, fakeConfiguration } from '#/platform/src/configuration/fake';
import { fakeDevice } from '#/platform/src/device/fake';
import { fakeLinks } from '#/platform/src/links/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { provideContent } from '#/services/src/testing/provide-content';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import { findLinks } from './find-links';
import { getAvailableMapApps } from './get-available-map-apps';
import { isDomainInUri } from './is-domain-in-uri';
import { openDeeplinkInCurrentEnv } from './open-deeplink-in-current-env';
import { reformatLinks } from './reformat-links';

afterEach(() => {
  fakeConfiguration.reset();
  fakeDevice.reset();
  fakeLinks.reset();
});

test.each([
  [
    'https://daily.it/x, www.nhs.uk, cdc.gov/flu, gov.uk',
    ['https://daily.it/x', 'https://www.nhs.uk', 'https://cdc.gov/flu'],
  ],
  [
    'a.co.uk, a.org.mx, CDC.GOV and ana@praxis.de',
    ['https://a.co.uk', 'https://a.org.mx', 'https://CDC.GOV', 'mailto:ana@praxis.de'],
  ],
  ['clavulanate.It helps. Twice daily.no food, 500 mg.Net weight, and//or.it', []],
])('the addresses in %j are %j', (text, addresses) => {
  expect(findLinks(text).map(({ href }) => href)).toEqual(addresses);
});

test.each([
  ['no address here, e.g. 2.5 mg', 'no address here, e.g. 2.5 mg'],
  ['see [the site](https://example.com/x).', 'see [the site](https://example.com/x).'],
  ['write to me@example.com', 'write to [me@example.com](mailto:me@example.com)'],
  [
    'example.com and https://example.com/x?a=1, again example.com',
    '[example.com](https://example.com) and [https://example.com/x?a=1](https://example.com/x?a=1), again [example.com](https://example.com)',
  ],
  [
    '**https://example.com** and [example.com](https://other.com)',
    '**[https://example.com](https://example.com)** and [example.com](https://other.com)',
  ],
  [undefined, ''],
])('%p becomes %p', (text, linked) => {
  expect(reformatLinks(text)).toBe(linked);
});

test('a label of its own is not searched for further addresses', () => {
  const text = reformatLinks('https://example.com/a and example.com', (_, type) => `Open example.com (${type})`);
  expect(text).toBe(
    '[Open example.com (url)](https://example.com/a) and [Open example.com (url)](https://example.com)',
  );
});

test.each([
  ['com.zelk.app://home?next=https://example.com/a', 'com.zelk.staging://home?next=https://example.com/a'],
  ['com.zelk.app.beta://home', 'com.zelk.staging://home'],
  ['https://example.com/a', 'https://example.com/a'],
  ['com.zelk.app', 'com.zelk.app'],
])('%s opens %s in a test build', async (link, opened) => {
  Object.assign(buildConfiguration, {
    ZELK_PRODUCTION_SCHEME_PREFIX: 'com.zelk.app',
    ZELK_BUNDLE_ID: 'com.zelk.staging',
  });
  await openDeeplinkInCurrentEnv(link);
  expect(fakeLinks.opened).toEqual([opened]);
});

test('without configured domains no address is the product’s', () => {
  Container.registerProvider(Ids.Vezodadev, () => new Vezodadev());
  buildConfiguration.WEB_APP_UNIVERSAL_LINK_DOMAIN_PRIMARY = undefined;
  expect(isDomainInUri('https://example.com')).toBe(false);
});

test('only installed map apps are offered, their placeholder left to the caller', async () => {
  provideContent();
  fakeDevice.become({ os: 'android' });
  fakeLinks.canOpen = (url) => url.startsWith('geo:');
  await expect(getAvailableMapApps()).resolves.toEqual([
    { type: 'google', name: 'Maps', url: 'geo:0,0?q={{query}} lab locations' },
  ]);
});
