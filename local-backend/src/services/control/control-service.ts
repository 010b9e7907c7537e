import { Hono } from 'hono';
import { clock } from '../../core/clock';
import { endSilence, type Fault, faults, liftMetFaults } from '../../core/faults';
import { requestLog } from '../../core/request-log';
import { resetAll } from '../../core/seeded';
import { manner } from '../../terse/manner';

const routes = new Hono();

/** What tests steer: reset to the seed, plan faults, read what the app asked for. Services add their own below /control. */
export const controlService = { path: '/control', routes };

routes.post('/reset', (context) => {
  resetAll();
  return context.body(null, 204);
});

/** {"isTerse": true} */
routes.put('/manner', async (context) => {
  manner.current = await context.req.json<typeof manner.current>();
  return context.body(null, 204);
});

routes.get('/manner', (context) => context.json(manner.current));

routes.post('/faults', async (context) => {
  faults.current.push(await context.req.json<Fault>());
  return context.body(null, 204);
});

routes.delete('/faults', (context) => {
  endSilence();
  faults.current = [];
  return context.body(null, 204);
});

routes.get('/faults', (context) => context.json(faults.current));

routes.post('/faults/lift', (context) => {
  liftMetFaults();
  return context.body(null, 204);
});

routes.get('/requests', (context) => context.json(requestLog.current));

routes.post('/clock/stop', (context) => {
  clock.stop();
  return context.body(null, 204);
});

routes.post('/clock/run', (context) => {
  clock.run();
  return context.body(null, 204);
});

/** {"milliseconds": 5000} */
routes.post('/clock/advance', async (context) => {
  clock.advance((await context.req.json<{ milliseconds: number }>()).milliseconds);
  return context.body(null, 204);
});
