import { Hono } from 'hono';
import { breakOff, syncJobs } from './sync-jobs';

const routes = new Hono();

export const syncControl = { path: '/control/sync', routes };

/** Every import of records that is under way. */
routes.post('/break-off', (context) => {
  for (const job of syncJobs.current) breakOff(job);
  return context.body(null, 204);
});
