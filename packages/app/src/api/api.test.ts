import { init } from '#/drelmpy-http-api-client/src/client';
import { type Calls, reads } from '#/http-client/src/test/reads';
import { initEligibilityClient } from '#/payments/src/api/eligibility-api';
import { fakeCrashReporter } from '#/platform/src/crash-reporter/fake';
import { fakeLogCollection } from '#/platform/src/log-collection/fake';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { provideService } from '#/services/src/testing/provide-service';
import { configuration } from '#/utils/src/configuration/configuration';
import { Vezodadev } from '#/utils/src/configuration/vezodadev';
import { createEventTokenRefresh, waitOnce } from '#/utils/src/events/events';
import { initAccountServiceClient } from '#/vadaderovuz/src/accounts-service';
import { PartnerType } from '#/wire/src/editions';
import { faults } from '../../../../local-backend/src/core/faults';
import { requestLog } from '../../../../local-backend/src/core/request-log';
import { resetAll } from '../../../../local-backend/src/core/seeded';
import { insurances } from '../../../../local-backend/src/payments/wallets';
import { accountById } from '../../../../local-backend/src/people/accounts';
import { ONE_TIME_CODE } from '../../../../local-backend/src/people/people';
import { provePlanLogin } from '../../../../local-backend/src/people/plan-logins';
import { endTokens } from '../../../../local-backend/src/people/tokens';
import { serveOnFreePort } from '../../../../local-backend/src/serve-on-free-port';
import { setStore } from '../store/store-holder';
import { tokens } from '../utils/encryption-manager/tokens';
import { setOnCallHook } from './call-hook';
import { isEligible, isEligibleV5 } from './eligibility';
import { getHeaders } from './get-headers';
import { identity } from './identity';
import { setLogoutHandler } from './logout-handler';
import { mainTokenProvider } from './main-token-provider';
import { mix } from './mix';
import { raw } from './raw';

Container.registerProvider(Ids.Vezodadev, () => new Vezodadev());
provideService(Ids.UserProvider, { userId: 'ana' });
provideService(Ids.ChatExternals, { notifyException: jest.fn() });
provideService(Ids.Analytics, { shouldOverrideGeo: async () => false });

Container.registerProvider(Ids.TokenProvider, () => mainTokenProvider);

setStore(Object.assign(Object.create(null), { getState: () => ({ chatsNew: {}, user: { member_id: 'ben-member' } }) }));

let backend: Awaited<ReturnType<typeof serveOnFreePort>>;
const logout = jest.fn(() => tokens.clearTokens());

beforeAll(async () => {
  backend = await serveOnFreePort();
  configuration.set('ZELK_IDENTITY_API_URL', `${backend.url}/identity`);
  configuration.set('ZELK_LAMBDAS_URL', `${backend.url}/lambdas`);
  const settings = { tokenProvider: mainTokenProvider, getHeaders };
  init({ ...settings, baseUrl: `${backend.url}/main` }, { isBot: false, locale: 'en-US', os: 'ios' });
  initAccountServiceClient({ ...settings, baseUrl: `${backend.url}/accounts` });
  initEligibilityClient({ ...settings, baseUrl: `${backend.url}/eligibility` });
  setLogoutHandler(logout);
});
afterAll(() => backend.close());
beforeEach(() => {
  resetAll();
  logout.mockClear();
  configuration.set('PARTNER_TYPE', PartnerType.Zelk);
});

async function logIn() {
  const login = await identity.triggerEmailPasswordLogin('ben@example.com', 'blue-kettle-42');
  await tokens.setAccountsTokens(login.access_token, login.refresh_token);
  await tokens.setIdentityTokens(login.identity_tokens.access_token, login.identity_tokens.refresh_token);
  requestLog.current = [];
  return tokens.getIdentityTokens();
}

const tokenRefresh = () => createEventTokenRefresh(`${backend.url}/identity/api/v1`);
const sent = (path: string) => requestLog.current.filter((request) => request.path.endsWith(path));

const PHONE = '+16175550112';
const NEW_PHONE = '+16175550177';
const NEW_EMAIL = 'new@example.com';
const language = { locale: 'en-US', gender: 'male' };
const client_id = 'drelm_app';

/** Waits for the answer to a request, whose body must have been just this. */
async function sends<Result>(body: object, reply: Promise<Result>): Promise<Result> {
  const result = await reply;
  expect(requestLog.current.at(-1)?.body).toEqual(body);
  return result;
}

const identityCalls: Calls<typeof identity> = {
  getUser: () => reads(identity.getUser(), 'login_phone', 'login_email', 'login_password'),
  getUserOfToken: async () => {
    const ben = await identity.triggerEmailPasswordLogin('ben@example.com', 'blue-kettle-42');
    await identity.triggerPhoneLogin(PHONE);
    const { identity_tokens } = await identity.confirmLogin(PHONE, 'login_phone', ONE_TIME_CODE);
    const owners = [ben.identity_tokens, identity_tokens].map((pair) => identity.getUserOfToken(pair.access_token));
    expect(await Promise.all(owners)).toMatchObject([{ login_email: 'ben@example.com' }, { login_phone: PHONE }]);
  },
  deleteUser: async () => {
    await identity.deleteUser();
    await expect(identity.triggerPhoneLogin(PHONE)).rejects.toThrow('404');
  },
  registerIdentityUser: () => reads(sends({ client: { client_id } }, identity.registerIdentityUser()), 'token'),
  triggerPhoneLogin: () =>
    sends({ login_phone: PHONE, ...language, channel: 'sms', client_id }, identity.triggerPhoneLogin(PHONE)),
  triggerEmailLogin: () =>
    sends(
      { login_email: 'ben@example.com', ...language, client_id, is_universal_link: expect.any(Boolean) },
      identity.triggerEmailLogin('ben@example.com'),
    ),
  confirmLogin: async () => {
    await identity.triggerPhoneLogin(PHONE);
    const login = identity.confirmLogin(PHONE, 'login_phone', ONE_TIME_CODE);
    return reads(sends({ login_phone: PHONE, code: ONE_TIME_CODE, client_id }, login), 'identity_tokens');
  },
  triggerPhoneAssociation: () =>
    sends(
      { login_phone: NEW_PHONE, ...language, channel: 'call', dial_code: '+1' },
      identity.triggerPhoneAssociation(NEW_PHONE, 'call', '+1'),
    ),
  confirmPhoneAssociation: async () => {
    await identity.triggerPhoneAssociation(NEW_PHONE);
    expect((await identity.confirmPhoneAssociation(ONE_TIME_CODE, NEW_PHONE)).result.login_phone).toBe(NEW_PHONE);
  },
  triggerEmailAssociation: async () => {
    const body = { login_email: NEW_EMAIL, ...language, is_universal_link: expect.any(Boolean), braze_id: 'ana' };
    await sends(body, identity.triggerEmailAssociation(NEW_EMAIL));
    configuration.set('PARTNER_TYPE', PartnerType.PRAVEL);
    await sends({ ...body, partner: 'pravel' }, identity.triggerEmailAssociation(NEW_EMAIL));
  },
  confirmEmailAssociation: async () => {
    await identity.triggerEmailAssociation(NEW_EMAIL);
    expect((await identity.confirmEmailAssociation(ONE_TIME_CODE, NEW_EMAIL)).result.login_email).toBe(NEW_EMAIL);
  },
  triggerZelk4CPhoneAssociation: () =>
    sends({ zelkfc_phone: PHONE, ...language, allowOverride: true }, identity.triggerZelk4CPhoneAssociation(PHONE)),
  confirmZelk4CPhoneAssociation: async () => {
    await identity.triggerZelk4CPhoneAssociation(PHONE);
    return reads(identity.confirmZelk4CPhoneAssociation(ONE_TIME_CODE, PHONE), 'result');
  },
  triggerEmailPasswordLogin: () =>
    reads(identity.triggerEmailPasswordLogin('ben@example.com', 'blue-kettle-42'), 'access_token', 'identity_tokens'),
  triggerResetPassword: () =>
    sends({ email: 'ben@example.com', client_id }, identity.triggerResetPassword('ben@example.com')),
  pellorLogin: () =>
    reads(identity.pellorLogin({ proof: provePlanLogin(accountById('ben')!, 'login') }), 'identity_tokens'),
  pellorAssociate: () => {
    const gen_token = { proof: provePlanLogin(accountById('ben')!, 'association') };
    return sends({ gen_token }, identity.pellorAssociate(gen_token));
  },
  refreshToken: async () => {
    const held = tokens.getIdentityTokens();
    await reads(identity.refreshToken(), 'access_token', 'refresh_token');
    expect(tokens.getIdentityTokens()).toEqual(held);
  },
  updateIdentityToken: async () => {
    const held = tokens.getIdentityTokens();
    await identity.updateIdentityToken();
    expect(tokens.getIdentityTokens()).not.toEqual(held);
  },
  revokeTokens: async () => {
    await identity.revokeTokens();
    await expect(identity.refreshToken()).rejects.toThrow('401');
  },
};

test.each(Object.entries(identityCalls))('%s', async (_, call) => {
  await logIn();
  await call();
});

test('requests that are refused side by side renew the pair once and succeed', async () => {
  const { accessToken } = await logIn();
  endTokens('access');
  const renewal = waitOnce(tokenRefresh());
  const users = await Promise.all([identity.getUser(), identity.getUser(), identity.getUser()]);
  await expect(renewal).resolves.toBe(true);
  expect(users.map(({ login_email }) => login_email)).toEqual(Array(3).fill('ben@example.com'));
  expect(sent('/users/tokens/refresh')).toHaveLength(1);
  expect(tokens.getIdentityTokens().accessToken).not.toBe(accessToken);
});

test('a refused refresh logs out once and fails the requests with their own refusal', async () => {
  await logIn();
  endTokens('access');
  endTokens('refresh');
  const outcomes = await Promise.allSettled([identity.getUser(), identity.getUser()]);
  expect(outcomes).toMatchObject(Array(2).fill({ reason: { response: { status: 401 } } }));
  expect(logout).toHaveBeenCalledTimes(1);
});

test('the logout revokes the pair that it clears, the second token also when the first fails', async () => {
  const { accessToken, refreshToken } = await logIn();
  faults.current.push({ path: '/identity/api/v1/users/tokens/access_revoke', status: 500 });
  const revocation = identity.revokeTokens();
  await tokens.clearTokens();
  await expect(revocation).rejects.toThrow('500');
  expect(sent('/access_revoke')).toMatchObject([{ headers: { authorization: accessToken } }]);
  expect(sent('/refresh_revoke')).toMatchObject([{ headers: { authorization: refreshToken } }]);
});

test('a failed update of the pair leaves it as it was', async () => {
  const pair = await logIn();
  faults.current.push({ path: '/identity/api/v1/users/tokens/refresh', status: 503 });
  const renewal = waitOnce(tokenRefresh());
  await identity.updateIdentityToken();
  await expect(renewal).resolves.toBe(false);
  expect(tokens.getIdentityTokens()).toEqual(pair);
  expect(logout).not.toHaveBeenCalled();
});

test('the user is read from two services, which share one renewed main token', async () => {
  await logIn();
  endTokens('access');
  const [{ identity: login, user }, homepage, eligible] = await Promise.all([
    mix.fetchUserAsync(),
    mix.getHomepage(),
    isEligibleV5(),
  ]);
  expect([login?.login_email, user.name, homepage?.cases, eligible]).toEqual([
    'ben@example.com',
    'Ben Okafor',
    [],
    false,
  ]);
  expect(sent('/account/refresh')).toHaveLength(1);

  await tokens.clearTokens();
  await expect(mix.fetchUserAsync()).rejects.toThrow('no token found');
});

test('reads that only decide what is offered say no when their service fails', async () => {
  await logIn();
  insurances.set('ben-member', { status: 'active' });
  expect(await isEligible(true)).toBe(true);
  faults.current.push({ path: '/eligibility', status: 500 }, { path: '/main/api/v2/homepage', status: 500 });
  expect(await Promise.all([isEligible(true), isEligibleV5(), mix.getEligibility(), mix.getHomepage()])).toEqual([
    false,
    false,
    null,
    null,
  ]);
});

test('whoever follows the requests sees each one, and the log names those that got no answer', async () => {
  await logIn();
  const follow = jest.fn();
  setOnCallHook(follow);
  await identity.getUser();
  expect(follow).toHaveBeenCalledWith(expect.objectContaining({ method: 'get', url: '/users/authenticated' }));

  configuration.set('ZELK_IDENTITY_API_URL', 'http://localhost:1');
  await expect(identity.getUser()).rejects.toThrow();
  configuration.set('ZELK_IDENTITY_API_URL', `${backend.url}/identity`);
  const requestId = follow.mock.lastCall?.[0].headers.get('x-drelm-request-id');
  expect(fakeLogCollection.lines.at(-1)).toMatchObject({
    message: 'Network error, error',
    data: { error: { path: '/users/…', requestId } },
  });
});

test('foreign addresses see neither tokens nor headers of ours', async () => {
  await logIn();
  const address = `${backend.url}/main/gosv`;
  expect(await raw.getText(address)).toBe('1.0.0');
  expect(await raw.getResponseUrl(address)).toBe(address);
  for (const { headers } of requestLog.current) {
    expect(headers).not.toHaveProperty('authorization');
    expect(headers).not.toHaveProperty('deviceid');
  }
});

test('nothing that a member typed or holds reaches a log', async () => {
  const pair = await logIn();
  await expect(identity.triggerEmailPasswordLogin('ben@example.com', 'wrong-horse')).rejects.toMatchObject({
    response: { data: { error: 'login_failed' } },
  });
  await identity.triggerPhoneLogin('+16175550112');
  await expect(identity.confirmLogin('+16175550112', 'login_phone', '999111')).rejects.toThrow();
  endTokens('refresh');
  await identity.updateIdentityToken();
  const written = JSON.stringify([fakeLogCollection.lines, fakeCrashReporter.reports]);
  expect(written).toContain('updateIdentityToken error');
  for (const secret of [
    'wrong-horse',
    '999111',
    '+16175550112',
    'ben@example.com',
    pair.accessToken,
    pair.refreshToken,
  ]) {
    expect(written).not.toContain(secret);
  }
});
