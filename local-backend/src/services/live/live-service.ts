import { Hono } from 'hono';
import { fullAddresses } from '../../core/full-addresses';
import { requireLiveAccess } from './live-keys';
import { messagesAfter, nextToken } from './live-messages';
import { join, leave } from './presence';

/** The vendor's client gives a request up after 310 seconds. */
const LONGEST_WAIT = 280_000;

const routes = new Hono();

/** Live chat messages, as PubNub's client asks for them: one request is always held open until something comes. */
export const liveService = { path: '/live', routes };

routes.get('/v2/subscribe/:subscribeKey/:channels/0', fullAddresses, async (context) => {
  const { subscribeKey } = context.req.param();
  const channels = context.req.param('channels').split(',');
  const { tt, auth, uuid = '' } = context.req.query();
  requireLiveAccess({ subscribe_key: subscribeKey, auth_key: auth }, uuid, channels);
  const cursor = (token: number) => ({ t: String(token), r: 1 });

  if (!Number(tt)) {
    const start = nextToken();
    join(channels, uuid);
    return context.json({ t: cursor(start), m: [] });
  }

  join(channels, uuid);
  const messages = await messagesAfter(Number(tt), channels, context.req.raw.signal, LONGEST_WAIT);
  return context.json({
    t: cursor(messages.at(-1)?.token ?? Number(tt)),
    m: messages.map(({ token, channel, message }) => ({
      a: '1',
      f: 0,
      p: cursor(token),
      k: subscribeKey,
      c: channel,
      d: message,
    })),
  });
});

routes.get('/v2/presence/:word/:subscribeKey/channel/:channels/:action', (context) => {
  const { subscribeKey, action } = context.req.param();
  const channels = context.req.param('channels').split(',');
  const { auth, uuid = '' } = context.req.query();
  requireLiveAccess({ subscribe_key: subscribeKey, auth_key: auth }, uuid, channels);
  if (action === 'leave') leave(channels, uuid);
  return context.json({ status: 200, message: 'OK', service: 'Presence' });
});

/** The client asks for the time to learn whether the service is back. */
routes.get('/time/0', (context) => context.json([nextToken()]));
