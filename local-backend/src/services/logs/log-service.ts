import { Hono } from 'hono';
import { readCompressedText } from '../../core/read-compressed-text';
import { seeded } from '../../core/seeded';

const lines = seeded<unknown[]>(() => []);

const routes = new Hono();

/** The app's log lines. Tests read them at /control/logs. */
export const logService = { path: '/logs', routes };
export const logControl = {
  path: '/control/logs',
  routes: new Hono().get('/', (context) => context.json(lines.current)),
};

routes.post('/', async (context) => {
  const sent: unknown = JSON.parse(await readCompressedText(context));
  lines.current.push(...(Array.isArray(sent) ? sent : [sent]));
  return context.body(null, 202);
});
