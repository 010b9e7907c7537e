import { WebRtcClient } from './web-rtc-client';

const SESSIONS = '/calls/default/visit/sessions/';
const nextTurn = () => new Promise((resolve) => setImmediate(resolve));

test('a call whose events were lost goes on as soon as the service answers, also where nothing happens in it', async () => {
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'queueMicrotask', 'nextTick'] });
  let loseEvents = () => {};
  const fetch = jest.spyOn(globalThis, 'fetch').mockImplementation((address) => {
    const path = String(address).split('/video')[1] ?? '';
    // Held open until something happens.
    if (path.startsWith('/events?after=')) {
      return new Promise((_, reject) => {
        loseEvents = () => reject(new Error('offline'));
      });
    }
    const sessions = [{ session_id: path.replace(SESSIONS, ''), user: { id: 'ana' } }];
    const reply = path === '/events' ? { events: [], next: 1 } : { call: { version: 1, sessions }, ice_servers: [] };
    return Promise.resolve(Response.json(reply));
  });
  const client = new WebRtcClient('key');
  await client.connectUser({ id: 'ana' }, async () => 'token');
  const call = client.call('default', 'visit');
  await call.join();
  expect(call.state.value.callingState).toBe('joined');
  loseEvents();
  await nextTurn();
  expect(call.state.value.callingState).toBe('reconnecting');
  await jest.advanceTimersByTimeAsync(2000);
  await nextTurn();
  expect(call.state.value.callingState).toBe('joined');
  await client.disconnectUser();
  fetch.mockRestore();
  jest.useRealTimers();
});
