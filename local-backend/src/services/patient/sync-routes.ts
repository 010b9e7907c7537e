import { Hono } from 'hono';
import { streamSSE } from 'hono/streaming';
import type { EpicSyncProgress } from '#/wire/src/visits';
import { newId } from '../../core/new-id';
import { refuse } from '../../core/refuse';
import { seeded } from '../../core/seeded';
import type { Account } from '../../people/accounts';
import type { SignedIn } from '../../people/signed-in';

/** Import of the member's records from another clinic. */
export const syncRoutes = new Hono<SignedIn>();

const RECORDS_A_STEP = 4;
const PAUSE = 250;

interface Job {
  id: string;
  ownerId: string;
  status: EpicSyncProgress['status'];
}

const jobs = seeded<Job[]>(() => []);

syncRoutes.post('/patient/v1/jobs', (context) => {
  const id = newId('job');
  jobs.current.push({ id, ownerId: context.var.account.user._id, status: 'inProgress' });
  return context.json({ id, status: 'inProgress' });
});

syncRoutes.get('/patient/v1/jobs/:id', (context) => {
  const { id, status } = jobOf(context.var.account, context.req.param('id'));
  return context.json({ id, status });
});

/** One event a record, until all steps are through. */
syncRoutes.get('/patient/v1/jobs/:id/events', (context) => {
  const job = jobOf(context.var.account, context.req.param('id'));
  const steps = (context.req.queries('steps') ?? []).map(() => ({ processed: 0, total: RECORDS_A_STEP }));
  return streamSSE(context, async (stream) => {
    const send = (status: EpicSyncProgress['status']) => {
      const processed = steps.reduce((sum, step) => sum + step.processed, 0);
      const progress: EpicSyncProgress = { processed, total: steps.length * RECORDS_A_STEP, status, steps };
      return stream.writeSSE({ event: 'message', data: JSON.stringify(progress) });
    };
    for (const step of steps) {
      while (step.processed < step.total && !stream.aborted) {
        step.processed += 1;
        await send('inProgress');
        await stream.sleep(PAUSE);
      }
    }
    job.status = 'success';
    await send('success');
  });
});

function jobOf(account: Account, id: string): Job {
  return jobs.current.find((job) => job.id === id && job.ownerId === account.user._id) ?? refuse(404, 'no_job');
}
