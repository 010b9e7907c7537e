import { Hono } from 'hono';
import { streamSSE } from 'hono/streaming';
import { followBuild } from './follow-build';
import { framePage } from './frame-page';

const routes = new Hono();

/** The address that `npm start` prints: the app in a frame of a phone's size. */
export const phoneFrameService = { path: '/', routes };

routes.get('/', (context) => {
  const app = process.env.APP_URL;
  return app ? context.html(framePage(app)) : context.text('The local backend runs. `npm start` shows the app here.');
});

/** "progress" with the number of modules built so far, then "end", also after a failure: the app's page shows that. */
routes.get('/app-build', (context) => {
  const app = process.env.APP_URL;
  if (!app) return context.notFound();
  return streamSSE(context, async (stream) => {
    try {
      for await (const modules of followBuild(app, context.req.raw.signal)) {
        await stream.writeSSE({ event: 'progress', data: String(modules) });
      }
    } catch (error) {
      if (!context.req.raw.signal.aborted) console.error(`The app's build could not be followed: ${error}`);
    }
    await stream.writeSSE({ event: 'end', data: 'end' });
  });
});
