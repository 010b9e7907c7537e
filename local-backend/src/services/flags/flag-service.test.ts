import { buildConfiguration } from '#/platform/src/configuration';
import { featureFlagClient as browserClient } from '#/platform/src/feature-flag-client/index';
import { featureFlagClient as phoneClient } from '#/platform/src/feature-flag-client/index.native';
import { StreamedRequest } from '#/testing/src/streamed-request';
import { serveOnFreePort } from '../../serve-on-free-port';

// What the phone's client asks of the phone.
jest.mock('react-native', () => ({
  AppState: { currentState: 'active', addEventListener: () => {} },
  NativeModules: {},
  Platform: { OS: 'ios', Version: '18', constants: {}, select: (choices: Record<string, unknown>) => choices.ios },
}));
jest.mock('@react-native-async-storage/async-storage', () => {
  const { keyValueStore } = jest.requireActual('#/platform/src/key-value-store/fake');
  return { __esModule: true, default: keyValueStore };
});

let backend: Awaited<ReturnType<typeof serveOnFreePort>>;

beforeAll(async () => {
  Object.assign(globalThis, {
    XMLHttpRequest: StreamedRequest,
    EventSource: jest.requireActual('react-native-sse').default,
  });
  // The clients live as long as the app does: their timers must go with the test.
  jest.useFakeTimers({ advanceTimers: true, doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  backend = await serveOnFreePort();
  buildConfiguration.ZELK_FLAGS_URL = `${backend.url}/flags`;
});
afterAll(() => {
  jest.useRealTimers();
  for (const request of StreamedRequest.sent) request.abort();
  backend.close();
});

test.each([
  ['phones', phoneClient],
  ['browsers', browserClient],
])('the client for %s reads flags, hears changes and gets those of the member who logs in', async (_name, client) => {
  const device = { key: 'device-ios-1', os_name: 'ios' };
  expect(client.boolean('skip-insurance', true)).toEqual({ value: true, reason: undefined });

  await set('psr-status-polling-config', { value: 5000 });
  await set('persona-override', { value: 'ours', onlyFor: 'user-1' });
  const modes: boolean[] = [];
  client.onConnectionChange((isOnline) => modes.push(isOnline));
  await client.start('mobile-key', { device }, 5);
  expect(client.isInitialized()).toBe(true);
  expect(client.number('psr-status-polling-config', 1).value).toBe(5000);
  expect(client.boolean('skip-insurance', true)).toMatchObject({ value: true, reason: { kind: 'ERROR' } });

  const change = new Promise<void>((resolve) => client.addFlagListener('skip-insurance', resolve));
  await set('skip-insurance', { value: false });
  await change;
  expect(client.boolean('skip-insurance', true).value).toBe(false);

  expect(client.string('persona-override', 'default').value).toBe('personaResult');
  await client.identify({ device, user: { key: 'user-1', id: '1' } });
  expect(client.string('persona-override', 'default').value).toBe('ours');
  expect(modes).not.toContain(false);

  const reset = new Promise<void>((resolve) => client.addFlagListener('persona-override', resolve));
  await fetch(`${backend.url}/control/reset`, { method: 'POST' });
  await reset;
  expect(client.string('persona-override', 'default').value).toBe('personaResult');
});

test('a browser asks again for flags that came as null', async () => {
  const fault = { path: '/flags/sdk', answer: { text: 'null' }, times: 1 };
  await fetch(`${backend.url}/control/faults`, { method: 'POST', body: JSON.stringify(fault) });
  await set('psr-status-polling-config', { value: 7000 });
  await browserClient.start('mobile-key', { device: { key: 'device-null' } }, 5);
  expect(browserClient.number('psr-status-polling-config', 1).value).toBe(7000);
});

test.each([
  ['skip-insurence', { value: true }, 404],
  ['skip-insurance', { value: 'yes' }, 400],
])('the flag %s does not take %p', async (key, rule, status) => {
  expect((await set(key, rule)).status).toBe(status);
});

const set = (key: string, rule: object) =>
  fetch(`${backend.url}/control/flags/${key}`, { method: 'PUT', body: JSON.stringify(rule) });
