/*
 * Opens real streams to a small local server whose path decides how each one ends: refused, ended
 * after two messages, or held open. Every request is noted on the server, so a second connection
 * would show up as a second entry beside what the listeners heard.
 */
import { Hono } from 'hono';
import { streamSSE } from 'hono/streaming';
import { StreamedRequest } from '#/testing/src/streamed-request';
import { until } from '#/testing/src/until';
import { serveOnFreePort } from '../../../../local-backend/src/serve-on-free-port';
import { eventStream } from './index';

const requests: (string | undefined)[] = [];
const service = new Hono();
service.get('/:end', (context) => {
  requests.push(context.req.header('authorization'));
  // Noted above first, so a refused attempt counts as well.
  if (context.req.param('end') === 'refused') return context.text('no', 403);
  return streamSSE(context, async (stream) => {
    await stream.writeSSE({ data: 'one' });
    await stream.sleep(20);
    await stream.writeSSE({ data: 'two' });
    // Held until the client goes away; on any other path the server ends the stream after "two".
    if (context.req.param('end') === 'open') await new Promise<void>((resolve) => stream.onAbort(resolve));
  });
});

let server: Awaited<ReturnType<typeof serveOnFreePort>>;
beforeAll(async () => {
  // Node has no XMLHttpRequest, which the stream's library makes its requests with, so one must be
  // there before the first stream opens.
  Object.assign(globalThis, { XMLHttpRequest: StreamedRequest });
  server = await serveOnFreePort(service);
});
afterAll(() => server.close());

/** For what must not come any more. */
const pause = () => new Promise((resolve) => setTimeout(resolve, 200));

function open(end: string) {
  requests.length = 0;
  const heard: string[] = [];
  // Errors go into the same list as messages, which shows their order and how often they came.
  const listeners = { message: (data: string) => heard.push(data), error: () => heard.push('error') };
  return { heard, stream: eventStream.open(`${server.url}/${end}`, { headers: { Authorization: 'a' } }, listeners) };
}

test.each([
  ['ended', ['one', 'two', 'error']],
  ['refused', ['error']],
])('a stream that was %s tells so once, and is not opened again', async (end, expected) => {
  const { heard } = open(end);
  await until(() => heard.length >= expected.length);
  // The library would try again after 1 ms, so 200 ms leaves time for an unwanted request or a
  // second error to show.
  await pause();
  expect([heard, requests]).toEqual([expected, ['a']]);
});

test('a stream that was closed tells nothing any more', async () => {
  const { heard, stream } = open('open');
  // Waits for both messages, so that anything further could only come from the closing.
  await until(() => heard.length >= 2);
  stream.close();
  await pause();
  expect([heard, requests]).toEqual([['one', 'two'], ['a']]);
});
