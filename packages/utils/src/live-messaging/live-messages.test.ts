import { api } from '#/drelmpy-http-api-client/src/api';
import { init } from '#/drelmpy-http-api-client/src/client';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { until } from '#/testing/src/until';
import { configuration } from '#/utils/src/configuration/configuration';
import type { LiveMessage } from '#/wire/src/chat';
import { serveOnFreePort } from '../../../../local-backend/src/serve-on-free-port';
import { PubNubManager } from './pubnub-manager';
import { subscribePubnub } from './subscribe-pubnub';

// The vendor's own client in place of the fake.
jest.mock('#/platform/src/live-channel', () => jest.requireActual('#/platform/src/live-channel/index'));

let backend: Awaited<ReturnType<typeof serveOnFreePort>>;
beforeAll(async () => {
  backend = await serveOnFreePort();
  configuration.set('ZELK_LIVE_ORIGIN', `${backend.url}/live`);
});
afterAll(() => backend.close());

const control = (path: string, body?: object) =>
  fetch(`${backend.url}/control/${path}`, body && { method: 'POST', body: JSON.stringify(body) });
const listeners = async () => (await control('live/listeners')).json();

test('what a clinician writes arrives acknowledged, also after the key has run out, until the logout', async () => {
  let token = '';
  const tokenProvider = { getToken: async () => token, refresh: async () => token };
  init({ baseUrl: `${backend.url}/main`, tokenProvider }, { isBot: false, locale: 'en-US', os: 'ios' });
  const settings = { locale: 'en-US', unit_system: 'english' } as const;
  const user = await api.registerUser({ name: null, profile: {}, settings, attribution: {} });
  token = user.access_token;

  const pubnub = new PubNubManager();
  Container.registerProvider(Ids.Pubnub, () => pubnub);
  const heard: LiveMessage[] = [];
  pubnub.setChannelListener(`${user._id}.chat`, (message) => heard.push(message));
  await subscribePubnub(user._id, [{ id: 'chat', shared_to_doctor: true }]);
  await until(async () => `${user._id}.chat` in (await listeners()));

  await control('live/messages', { channel: `${user._id}.chat`, message: { id: 'm1', next_messages: [] } });
  await until(() => heard.length === 1);
  expect(heard).toEqual([{ id: 'm1', next_messages: [] }]);
  const requests = await (await control('requests')).json();
  expect(requests).toContainEqual(expect.objectContaining({ path: '/main/api/v2/messages/m1/ack', status: 204 }));

  await control('live/keys/end', {});
  // The first still comes by the request that was let in.
  for (const id of ['m2', 'm3']) await control('live/messages', { channel: `${user._id}.chat`, message: { id } });
  await until(() => heard.length === 3);
  expect(heard.map(({ id }) => id)).toEqual(['m1', 'm2', 'm3']);

  pubnub.deinit();
  await until(async () => !Object.keys(await listeners()).length);
});
