import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { configuration } from '#/utils/src/configuration/configuration';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import {
  isAccountsUIAuthLinkApplicable,
  isAccountUISchemeUrlApplicable,
  isBundleUrl,
  isDeepLinkApplicable,
  isUniversalLinkApplicable,
  isUrlSchemeApplicable,
} from './link-kinds';
import { cachedParseUrl } from './parsed-url';

Container.registerProvider(Ids.Vezodadev, () => new Vezodadev());
configuration.set('ZELK_BUNDLE_ID', 'invalid.zelk.Redurivore');
configuration.set('ACCOUNT_UI_SERVICE_URL', 'https://account.example.com/ui');
configuration.set('WEB_APP_UNIVERSAL_LINK_DOMAIN_PRIMARY', 'care.example.com|zelk.example');

test.each([
  ['invalid.zelk.redurivore://?ed=true&tab=chats', ['bundle', 'scheme', 'ed']],
  ['INVALID.ZELK.REDURIVORE:///auth-ui/pravel/sign-in?ed=1', ['bundle', 'scheme', 'handed over']],
  ['https://care.example.com/home?ed=true', ['website']],
  ['http://care.example.com/home?ed=true', ['ed']],
  ['https://account.example.com/pravel/sign-in', ['account page']],
  ['https://account.example.com/wendril/pravel', []],
  ['tel:+16175550100', []],
])('%s', (link, kinds) => {
  const url = cachedParseUrl(link)!;
  const told = {
    bundle: isBundleUrl(link),
    scheme: isUrlSchemeApplicable(url),
    website: isUniversalLinkApplicable(url),
    ed: isDeepLinkApplicable(url, ['ed']),
    'account page': isAccountsUIAuthLinkApplicable(url, 'pravel'),
    'handed over': isAccountUISchemeUrlApplicable(url, 'pravel'),
  };
  expect(Object.entries(told).flatMap(([kind, isOfKind]) => (isOfKind ? [kind] : []))).toEqual(kinds);
});

test('a link is taken apart once; of a repeated key the first value counts, and no handler can change it', () => {
  const link = 'zelk://login_email/a?code=12%2034&intent=1&intent=2';
  const url = cachedParseUrl(link);
  expect(url).toMatchObject({ host: 'login_email', pathname: '/a', query: { code: '12 34', intent: '1' } });
  expect(cachedParseUrl(link)).toBe(url);
  expect([Object.isFrozen(url), Object.isFrozen(url?.query)]).toEqual([true, true]);
});
