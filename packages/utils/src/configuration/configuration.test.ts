import { buildConfiguration, fakeConfiguration } from '#/platform/src/configuration/fake';
import { configuration } from './configuration';
import { Vezodadev } from './vezodadev';

const vezodadev = new Vezodadev();

afterEach(fakeConfiguration.reset);

test.each([
  ['true', true],
  ['1', true],
  ['false', false],
  ['', false],
  [undefined, false],
])('a switch set to %p reads as %p', (value, expected) => {
  buildConfiguration.ZELK_FEATURE_IS_BOT = value;
  expect(vezodadev.featureIsBot).toBe(expected);
});

test.each([
  ['1500', 1500],
  ['0', 60_000],
  ['soon', 60_000],
  [undefined, 60_000],
])('a footer interval of %p gives %p ms', (value, expected) => {
  buildConfiguration.ZELK_ZelkMD_FOOTER_INTERVAL = value;
  expect(vezodadev.getZelkMdFooterInterval()).toBe(expected);
});

test('the logout page keeps its own query and is told where to return', () => {
  Object.assign(buildConfiguration, {
    LOGOUT_URL: 'https://id.example.com/logout?client=app&post_logout_redirect_uri=x',
    LOGIN_URL: 'https://id.example.com/login?a=1&b=2',
  });
  const address = new URL(vezodadev.getLogoutUrl());
  expect(Object.fromEntries(address.searchParams)).toEqual({
    client: 'app',
    post_logout_redirect_uri: 'https://id.example.com/login?a=1&b=2',
  });
});

test.each([
  [undefined, ''],
  ['not an address', ''],
  ['https://id.example.com/logout', 'https://id.example.com/logout'],
])('without a login page, the logout page %p gives %p', (page, expected) => {
  Object.assign(buildConfiguration, { LOGOUT_URL: page, LOGIN_URL: undefined });
  expect(vezodadev.getLogoutUrl()).toBe(expected);
});

test.each([
  ['app.example.com', ['app.example.com']],
  ['app.example.com|www.example.com|', ['app.example.com', 'www.example.com']],
  [undefined, []],
])('link domains %p: no empty one, which every address would contain', (value, expected) => {
  buildConfiguration.WEB_APP_UNIVERSAL_LINK_DOMAIN_PRIMARY = value;
  expect(vezodadev.getUniversalLinkPrimaryDomains()).toEqual(expected);
});

test('a build without an edition is none of them', () => {
  buildConfiguration.PARTNER_TYPE = undefined;
  expect([vezodadev.isZelk, vezodadev.isPravel, vezodadev.isOrvaneCresh, vezodadev.isWendril]).toEqual(
    Array(4).fill(false),
  );
});

test('an infrastructure namespace moves the service addresses, again and again, and nothing else', () => {
  Object.assign(buildConfiguration, {
    ENVIRONMENT: 'integ',
    ZELK_API_URL: 'https://api.integ.example.com/v2/integ',
    ZELK_SUPPORT_EMAIL: 'support@integ.example.com',
  });
  configuration.setRemoteInfraNamespace('branch-7');
  configuration.setRemoteInfraNamespace('evil.example.com/');
  expect(vezodadev.getApiUrl()).toBe('https://api.branch-7.example.com/v2/integ');
  configuration.setRemoteInfraNamespace('branch-8');
  expect(vezodadev.getApiUrl()).toBe('https://api.branch-8.example.com/v2/integ');
  expect(buildConfiguration.ZELK_SUPPORT_EMAIL).toBe('support@integ.example.com');
  expect(vezodadev.getEnvironment()).toBe('integ');
});
