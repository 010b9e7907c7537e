import { randomUUID } from 'node:crypto';
import { inspect } from 'node:util';
import axios, { isAxiosError } from 'axios';
import { Hono } from 'hono';
import { CancelledError } from '#/utils/src/async/cancelled-error';
import { endSession } from '#/utils/src/async/session-scope';
import { serviceNow } from '#/utils/src/dates/service-time';
import { serveOnFreePort } from '../../../local-backend/src/serve-on-free-port';
import { createHttpClient } from './create-http-client';
import { createService } from './create-service';
import { createTokenProvider, type TokenOwner } from './create-token-provider';
import { get } from './operation';
import { path } from './path';

const PAGE = '<!doctype html><title>Log in to the Wi-Fi</title>';
/** What a service, or something in its place, answers at these paths whoever asks. */
const ANSWERS: Record<string, [body: string, status: 200 | 503]> = {
  '/text': ['OK', 200],
  '/nothing': ['', 200],
  '/page': [PAGE, 200],
  '/broken': ['{"answers": ["chest pa', 200],
  '/down': [PAGE, 503],
};

/** Takes the access token of the moment and tells what it was sent. */
const service = new Hono();
let validToken = '';
const seen: Array<{ path: string; headers: Record<string, string> }> = [];
service.all('*', async (context) => {
  const headers = context.req.header();
  seen.push({ path: context.req.path, headers });
  const answer = ANSWERS[context.req.path];
  if (answer) return context.body(...answer);
  if (context.req.path === '/slow') await new Promise((resolve) => setTimeout(resolve, 60));
  if (context.req.path === '/open' || headers.authorization === `Bearer ${validToken}`) return context.json('ok');
  return context.json({ error: 'expired', answer: 'chest pain' }, 401);
});

let server: Awaited<ReturnType<typeof serveOnFreePort>>;
let baseUrl = '';
beforeAll(async () => {
  server = await serveOnFreePort(service);
  baseUrl = server.url;
});
afterAll(() => server.close());
beforeEach(() => {
  seen.length = 0;
  validToken = 'new';
});

test.each([undefined, '', '/payments'])(
  'a service with the address %j fails, and nobody else is asked',
  async (address) => {
    const adapter = jest.spyOn(axios, 'getAdapter');
    await expect(createHttpClient({ baseUrl: address }).get('/v1/cards')).rejects.toThrow('The service has no address');
    expect(adapter).not.toHaveBeenCalled();
    adapter.mockRestore();
  },
);

function createOwner(changes: Partial<TokenOwner> = {}) {
  const held: { accessToken?: string; refreshToken?: string } = { accessToken: 'old', refreshToken: 'first' };
  const owner = {
    getTokens: () => held,
    setTokens: jest.fn(async (accessToken: string, refreshToken: string) => {
      Object.assign(held, { accessToken, refreshToken });
    }),
    exchange: jest.fn(async () => ({ access_token: 'new', refresh_token: 'second' })),
    logOut: jest.fn(async () => {
      Object.assign(held, { accessToken: undefined, refreshToken: undefined });
    }),
    ...changes,
  };
  return { held, owner, tokenProvider: createTokenProvider(owner) };
}

const refusal = () => createHttpClient({ baseUrl }).get('/x');

test('the services tell the time to a phone whose clock is a day ahead, but no reply that may be an old one', async () => {
  const client = createHttpClient({ baseUrl });
  const now = Date.now();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now + 86_400_000);
  await client.get('/open');
  expect(serviceNow()).toBe(now + 86_400_000);
  await client.post('/open');
  expect(Math.abs(serviceNow() - now)).toBeLessThan(5000);
  clock.mockRestore();
  await client.post('/open');
  expect(Math.abs(serviceNow() - now)).toBeLessThan(5000);
});

describe('a client with a token', () => {
  test('refreshes once for all requests that are refused, also for one whose refusal comes late', async () => {
    const { owner, tokenProvider } = createOwner();
    const client = createHttpClient({ baseUrl, tokenProvider });
    const replies = await Promise.all(['/a', '/b', '/slow'].map((path) => client.get(path)));
    expect(replies.map(({ data }) => data)).toEqual(['ok', 'ok', 'ok']);
    expect(owner.exchange).toHaveBeenCalledTimes(1);
    expect(seen).toHaveLength(6);
  });

  test('repeats a request once, then fails with its own refusal', async () => {
    validToken = 'none of these';
    const client = createHttpClient({ baseUrl, tokenProvider: createOwner().tokenProvider });
    await expect(client.get('/a')).rejects.toMatchObject({ response: { status: 401 } });
    expect(seen).toHaveLength(2);
  });

  test.each([
    ['/down', 503, 0],
    ['/refresh', 401, 1],
  ])("fails with the refresh's own error when %s answers it with %i", async (url, status, logouts) => {
    const { owner, tokenProvider } = createOwner({ exchange: () => createHttpClient({ baseUrl }).get(url) });
    const request = createHttpClient({ baseUrl, tokenProvider }).get('/a');
    await expect(request).rejects.toMatchObject({ config: { url }, response: { status } });
    expect(owner.logOut).toHaveBeenCalledTimes(logouts);
  });

  test('is called off when the session ends with its refusal, which the app tells in its own words', async () => {
    const exchange = () => refusal().then(({ data }) => data);
    const { tokenProvider } = createOwner({ exchange, logOut: async () => void endSession() });
    await expect(createHttpClient({ baseUrl, tokenProvider }).post('/a')).rejects.toThrow(CancelledError);
  });

  test('fails with its own refusal when there is no token to refresh with', async () => {
    const { held, tokenProvider } = createOwner();
    held.refreshToken = undefined;
    const request = createHttpClient({ baseUrl, tokenProvider }).get('/a');
    await expect(request).rejects.toMatchObject({ config: { url: '/a' }, response: { status: 401 } });
  });

  test('sends a repeated request with headers of its own', async () => {
    const getHeaders = async () => ({ 'request-id': randomUUID() });
    await createHttpClient({ baseUrl, getHeaders, tokenProvider: createOwner().tokenProvider }).get('/a');
    expect(new Set(seen.map(({ headers }) => headers['request-id'])).size).toBe(2);
  });

  test('does not repeat a request of the member who has logged out', async () => {
    const { tokenProvider } = createOwner({
      exchange: async () => {
        endSession();
        return { access_token: 'new', refresh_token: 'second' };
      },
    });
    await expect(createHttpClient({ baseUrl, tokenProvider }).post('/a')).rejects.toThrow(CancelledError);
    expect(seen).toHaveLength(1);
  });

  test.each(['the refresh of its token', 'a key of its service'])(
    'sends nothing for a member who logged out while the request waited for %s',
    async (cause) => {
      let goOn = (_pair: { access_token: string; refresh_token: string }) => {};
      const waits = new Promise<{ access_token: string; refresh_token: string }>((resolve) => (goOn = resolve));
      const { held, tokenProvider } = createOwner({ exchange: () => waits });
      const isRefreshed = cause === 'the refresh of its token';
      const client = createHttpClient({ baseUrl, tokenProvider }, ({ interceptors }) => {
        interceptors.request.use((request) =>
          isRefreshed || request.url !== '/note' ? request : waits.then(() => request),
        );
      });
      const refresh = isRefreshed && tokenProvider.refresh();
      const note = client.post('/note', { text: 'Ana’s' }).catch((error: unknown) => error);
      await new Promise((resolve) => setTimeout(resolve));

      endSession();
      Object.assign(held, { accessToken: 'new', refreshToken: 'of the next member' });
      await expect(client.get('/open')).resolves.toMatchObject({ data: 'ok' });
      goOn({ access_token: 'late', refresh_token: 'late' });
      await expect(note).resolves.toBeInstanceOf(CancelledError);
      await refresh;
      expect(seen.map(({ path }) => path)).toEqual(['/open']);
      expect(held.accessToken).toBe('new');
    },
  );

  test.each([
    ['replaces an outdated bearer token', { headers: { authorization: 'Bearer stale' } }, 'Bearer new'],
    ['leaves a refresh token that the caller sends', { headers: { authorization: 'first' } }, 'first'],
    ['sends none where none is wanted', { authorizationRequired: false }, undefined],
  ])('%s', async (_, options, expected) => {
    const { held, tokenProvider } = createOwner();
    held.accessToken = 'new';
    await createHttpClient({ baseUrl, tokenProvider }).get('/open', options);
    expect(seen[0]?.headers.authorization).toBe(expected);
  });
});

test('an answer that can not be read is a failure which quotes nothing, not an empty record', async () => {
  const service = createService(
    {
      ask: (address: string) => get<unknown>(address),
      askForFirst: (address: string) => get(address, { read: ({ data }) => data.cases[0] }),
    },
    () => createHttpClient({ baseUrl }),
  );
  expect([await service.ask('/text'), await service.ask('/nothing')]).toEqual(['OK', undefined]);
  for (const request of [service.ask('/page'), service.ask('/broken'), service.askForFirst('/text')]) {
    await expect(request).rejects.toMatchObject({ message: 'The answer can not be read', response: undefined });
  }
  await expect(service.ask('/down')).rejects.toMatchObject({ response: { status: 503 } });
});

test.each(['', '.', '..'])('%p is no id: the request would take another route', (id) => {
  expect(() => path`/members/${id}`).toThrow('can not be part of a path');
});

test("the common headers win over a request's own in any spelling", async () => {
  const client = createHttpClient({ baseUrl, getHeaders: async () => ({ 'accept-language': 'es-US', os: 'ios' }) });
  await client.get('/open', { headers: { 'Accept-Language': 'en-US', Accept: 'text/plain' } });
  expect(seen[0]?.headers).toMatchObject({ 'accept-language': 'es-US', os: 'ios', accept: 'text/plain' });
});

test('a failure tells its caller everything and a log nothing', async () => {
  const client = createHttpClient({ baseUrl });
  const error = await client
    .post('/users/8812/login?code=1234', { login_password: 'hunter2' }, { headers: { Authorization: 'secret' } })
    .catch((failure: unknown) => failure);
  if (!isAxiosError(error)) throw new Error('The request should have failed.');
  expect(error.response?.data).toEqual({ error: 'expired', answer: 'chest pain' });
  expect(error.config?.url).toBe('/users/8812/login?code=1234');

  const printed = [
    JSON.stringify({ error }),
    inspect(error, { depth: 9 }),
    JSON.stringify({ ...error }),
    String(error),
  ];
  expect(printed.join()).not.toMatch(/hunter2|secret|1234|8812|chest pain/);
  expect(JSON.parse(JSON.stringify(error))).toMatchObject({ method: 'POST', path: '/users/…/login', status: 401 });
});

test('a log learns of the route, not of the condition that a member reads about', async () => {
  const table = { getPTT: (condition: string) => get(path`/ptt/${condition}`) };
  const error = await createService(table, () => createHttpClient({ baseUrl }))
    .getPTT('common_cold')
    .catch((failure: unknown) => failure);
  expect(JSON.parse(JSON.stringify(error))).toMatchObject({ path: '/ptt/…', status: 401 });
});

describe('a token provider', () => {
  test('gives the token in memory after a refresh that failed, never the failure', async () => {
    const { tokenProvider } = createOwner({ exchange: () => Promise.reject(new Error('offline')) });
    const [failure, token] = await Promise.all([tokenProvider.refresh(), tokenProvider.getToken()]);
    expect(failure).toEqual(new Error('offline'));
    expect(token).toBe('old');
  });

  test('keeps no pair that arrives after the logout', async () => {
    const { held, owner, tokenProvider } = createOwner();
    const refresh = tokenProvider.refresh();
    await owner.logOut();
    await expect(refresh).resolves.toBeInstanceOf(Error);
    expect(owner.setTokens).not.toHaveBeenCalled();
    expect(held.accessToken).toBeUndefined();
  });

  test('logs out once when the service refuses, and lets the logout routine use the client meanwhile', async () => {
    const logOut = jest.fn(async () => {
      expect(await tokenProvider.getToken()).toBe('old');
      expect(await tokenProvider.refresh()).toBeInstanceOf(Error);
      held.refreshToken = undefined;
    });
    const { held, tokenProvider } = createOwner({ exchange: () => refusal().then(({ data }) => data), logOut });
    const outcomes = await Promise.all([tokenProvider.refresh(), tokenProvider.refresh()]);
    expect(outcomes).toMatchObject([{ response: { status: 401 } }, { response: { status: 401 } }]);
    expect(logOut).toHaveBeenCalledTimes(1);
  });
});
