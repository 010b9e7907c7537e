/*
 * Sends the backend what three vendors' phone clients would send, in their own wrapping and
 * compression, and reads it back through the control routes. The cases share one backend, so the
 * reset at the end of a case also clears the way for the next.
 */
import { deflateSync, gzipSync } from 'node:zlib';
import { createBackend } from '../../create-backend';

const backend = createBackend();
const event = { type: 'track', event: 'Button Tapped' };
const line = { status: 'info', message: 'started' };

// Columns: vendor, path, body, headers, control path, what is kept. Sentry's three lines become
// one record of two objects, since the last line does not start with a brace; hence the double
// brackets.
test.each([
  [
    'Segment',
    '/analytics/routing/b',
    JSON.stringify({ batch: [event], sentAt: 'now' }),
    {},
    'analytics/routing',
    [event],
  ],
  [
    'Sentry',
    '/analytics/crashes/api/1/envelope/',
    gzipSync('{"event_id":"1"}\n{"type":"attachment"}\nno JSON\n'),
    { 'content-encoding': 'gzip' },
    'analytics/crashes',
    [[{ event_id: '1' }, { type: 'attachment' }]],
  ],
  ['Datadog', '/logs', deflateSync(JSON.stringify([line])), { 'content-encoding': 'deflate' }, 'logs', [line]],
])('what the phone client of %s sends is kept, until a reset', async (_vendor, path, body, headers, control, kept) => {
  const response = await backend.request(path, { method: 'POST', body: new Blob([body]), headers });
  expect(response.ok).toBe(true);
  expect(await (await backend.request(`/control/${control}`)).json()).toEqual(kept);

  await backend.request('/control/reset', { method: 'POST' });
  expect(await (await backend.request(`/control/${control}`)).json()).toEqual([]);
});
