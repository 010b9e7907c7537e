// Clients take over the network when they are made, and some are made with the services.
import '../routers/test/network';
import '../registrations/registrations';
import './web-flows';

import { NavService } from '#/navigation/src/nav-service';
import { fakeLinks } from '#/platform/src/links/fake';
import { Container } from '#/services/src/container';
import type { WebFlowSpec } from '#/services/src/contracts/web-flows-registry';
import { Ids } from '#/services/src/ids';
import { provideContent } from '#/services/src/testing/provide-content';
import { configuration } from '#/utils/src/configuration/configuration';
import { WEB_FLOWS } from '#/utils/src/web-flows/web-flow-names';
import { initAccountServiceClient } from '#/vadaderovuz/src/accounts-service';
import { setUserData } from '../actions/user/user-actions';
import { network } from '../routers/test/network';
import { store } from '../store/store';
import { tokens } from '../utils/encryption-manager/tokens';
import { getBaseFlowActions } from './get-base-flow-actions';
import { getBaseWebFlowSpec } from './get-base-web-flow-spec';
import { getMapsWebFlowSpec } from './get-maps-web-flow-spec';

initAccountServiceClient({ baseUrl: 'http://accounts.invalid' });

beforeEach(() => {
  provideContent({
    'webflow.map.url.integ': 'https://integ.example.com/',
    'webflow.map.url.staging': 'https://staging.example.com/',
    'webflow.map.code.ed': 'ed-page',
    'webflow.subscription.url.staging': 'https://staging.example.com/buy/',
    'webflow.subscription.path.ed_subscription': 'ed',
    'membership.zelkmd.landingPageUrl': 'https://example.com/membership',
    'corona.labs_menu.url.staging': 'https://maps.example.com/?lang=en',
  });
  fakeLinks.opened = [];
  store.dispatch(setUserData({ _id: 'ana' }));
  network.reset({
    '/account/refresh': { accessToken: 'main', refreshToken: 'r' },
    '/users/tokens/refresh': { access_token: 'identity', refresh_token: 'r' },
  });
});

const ed = { name: 'ed', type: 'assessment', showHeader: false, invert: false } as const;

const subscription = { ...ed, name: 'ed_subscription', type: 'subscription' } as const;

test.each([
  ['an assessment', 'staging2', ed, 'https://staging.example.com/ed-page'],
  ['an assessment', 'wendril-production', ed, 'https://integ.example.com/ed-page'],
  ['a subscription', 'staging', subscription, 'https://staging.example.com/buy/ed'],
])('the page of %s in the environment "%s"', async (_, environment, flow, uri) => {
  configuration.set('ENVIRONMENT', environment);
  expect((await getBaseWebFlowSpec(flow)).source.uri).toBe(uri);
});

test('a flow without a page does not open', async () => {
  provideContent();
  const opening = Container.getInstance(Ids.WebFlowsRegistry).triggerFlow(WEB_FLOWS.BC_ASSESSMENT);
  await expect(opening).rejects.toThrow('WebFlow url is not defined');
});

test('the page learns who opens it, with tokens of its own for a member', async () => {
  configuration.set('ENVIRONMENT', 'staging');
  const ofNobody = await getBaseWebFlowSpec(ed);
  expect(ofNobody.source.headers).toMatchObject({ 'user-id': 'ana', 'user-is-v2': 'true', locale: 'en-US' });
  expect(ofNobody.source.headers).not.toHaveProperty('access-token');

  await tokens.setAccountsTokens('old', 'old');
  const ofMainPairAlone = await getBaseWebFlowSpec(ed);
  expect(ofMainPairAlone.source.headers).toHaveProperty('access-token', 'main');
  expect(ofMainPairAlone.source.headers).not.toHaveProperty('identity-token');

  await tokens.setIdentityTokens('old', 'old');
  const ofMember = await getBaseWebFlowSpec(ed, { headers: { locale: 'es-US' } });
  expect(ofMember.source.headers).toMatchObject({
    'access-token': 'main',
    'identity-token': 'identity',
    locale: 'es-US',
  });
  expect(tokens.getAccountsTokens().accessToken).toBe('old');
});

test.each([
  ['chats', ['chats_tab'], []],
  ['navigateToCommonCare', ['home_tab', 'common_care'], []],
  ['navigateToMembership', ['home_tab'], ['https://example.com/membership']],
])('a page that asks for "%s" ends its flow with what it sent along', (name, routes, links) => {
  const navigate = jest.spyOn(NavService, 'navigate').mockImplementation(() => {});
  const action = getBaseFlowActions('ed', {})[name];
  expect(action?.isTerminating).toBe(true);
  expect(action?.callback({ result: 'done' })).toEqual({ result: 'done' });
  expect(navigate.mock.calls.map(([route]) => route)).toEqual(routes);
  expect(fakeLinks.opened).toEqual(links);
  navigate.mockRestore();
});

test('the map of test sites knows the member and calls the number that it posts', async () => {
  configuration.set('ENVIRONMENT', 'staging');
  const { source, flowActions }: WebFlowSpec = await getMapsWebFlowSpec();
  const address = new URL(source.uri);
  expect(address.origin).toBe('https://maps.example.com');
  expect([...address.searchParams.keys()]).toEqual(['lang', 'userId', 'appProvider', 'appVersion', 'deviceId']);
  for (const data of ['tel:+16175550100', 'https://example.com', undefined]) await flowActions.default?.callback(data);
  expect(fakeLinks.opened).toEqual(['tel:+16175550100']);
});
