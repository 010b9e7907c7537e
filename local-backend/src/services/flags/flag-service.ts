import { type Context, Hono } from 'hono';
import { streamSSE } from 'hono/streaming';
import { type Contexts, evaluateFlags, followFlags } from './flag-store';

const routes = new Hono();

/** Feature flags, as LaunchDarkly's clients ask for them: all at once, then a stream of changes. */
export const flagService = { path: '/flags', routes };

const answerAll = (context: Context) => context.json(evaluateFlags(readContexts(context)));

/** Each change sends the whole set: the client finds out what is new in it. */
const answerStream = (context: Context) =>
  streamSSE(context, async (stream) => {
    const contexts = readContexts(context);
    const send = () => stream.writeSSE({ event: 'put', data: JSON.stringify(evaluateFlags(contexts)) });
    await send();
    const stop = followFlags(send);
    await new Promise<void>((resolve) => stream.onAbort(resolve));
    stop();
  });

const acceptEvents = (context: Context) => context.body(null, 202);

// The client for phones.
routes.get('/msdk/evalx/contexts/:contexts', answerAll);
routes.get('/meval/:contexts', answerStream);
routes.post('/mobile', acceptEvents);
routes.post('/mobile/events/diagnostic', acceptEvents);

// The client for browsers.
routes.get('/sdk/evalx/:environment/contexts/:contexts', answerAll);
routes.get('/eval/:environment/:contexts', answerStream);
routes.post('/events/bulk/:environment', acceptEvents);
routes.post('/events/diagnostic/:environment', acceptEvents);

function readContexts(context: Context): Contexts {
  return JSON.parse(Buffer.from(context.req.param('contexts') ?? '', 'base64url').toString());
}
