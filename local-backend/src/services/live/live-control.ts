import { Hono } from 'hono';
import { endLiveKeys } from './live-keys';
import { pushLiveMessage } from './live-messages';
import { listeners } from './presence';

const routes = new Hono();

export const liveControl = { path: '/control/live', routes };

/** {"channel": "user.chat", "message": {"id": …, …}} */
routes.post('/messages', async (context) => {
  const { channel, message } = await context.req.json<{ channel: string; message: unknown }>();
  pushLiveMessage(channel, message);
  return context.body(null, 204);
});

/** Every key that was given runs out, as real ones do after a day. */
routes.post('/keys/end', (context) => {
  endLiveKeys();
  return context.body(null, 204);
});

routes.get('/listeners', (context) => context.json(listeners()));
