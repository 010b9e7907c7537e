/*
 * Starts an import for the account holder, tells its state and streams its progress. The job runs
 * on the clock by itself; a stream only adds a follower to it, and takes it away once the job is
 * over or the client has gone. Jobs are looked up by id and owner together, so somebody else's job
 * gets the same 404 as one that doesn't exist.
 */
import { Hono } from 'hono';
import { streamSSE } from 'hono/streaming';
import { refuse } from '../../core/refuse';
import { type Account, memberOf } from '../../people/accounts';
import type { SignedIn } from '../../people/signed-in';
import { progressOf, STEPS, type SyncJob, startSyncJob, syncJobs } from './sync-jobs';

/** Import of the member's records from another clinic. */
export const syncRoutes = new Hono<SignedIn>();

syncRoutes.post('/patient/v1/jobs', (context) => {
  const { account } = context.var;
  const { id, status } = startSyncJob({ ownerId: account.user._id, memberId: memberOf(account, undefined).id });
  return context.json({ id, status });
});

syncRoutes.get('/patient/v1/jobs/:id', (context) => {
  const { id, status } = jobOf(context.var.account, context.req.param('id'));
  return context.json({ id, status });
});

/** The job as it stands, and then one event a record until it is over. */
syncRoutes.get('/patient/v1/jobs/:id/events', (context) => {
  const job = jobOf(context.var.account, context.req.param('id'));
  // Without steps in the query the list is empty, and the events carry the overall numbers only.
  const steps = context.req.queries('steps') ?? [];
  if (steps.some((step) => !STEPS.includes(step))) refuse(400, 'unknown_step');

  return streamSSE(context, async (stream) => {
    // Followers are called without being waited for, so the writes are chained to keep the events
    // in the order of the changes.
    let written = Promise.resolve();
    await new Promise<void>((end) => {
      const send = () => {
        const data = JSON.stringify(progressOf(job, steps));
        written = written.then(() => stream.writeSSE({ event: 'message', data }));
      };
      const leave = () => {
        job.followers.delete(follow);
        end();
      };
      const follow = () => {
        if (job.status !== 'failure') send();
        if (job.status !== 'inProgress') leave();
      };
      job.followers.add(follow);
      stream.onAbort(leave);
      send();
      // A job that is already over calls no follower again. Without this check the stream would
      // stay open after its first event.
      if (job.status !== 'inProgress') leave();
    });
    // Leaving doesn't wait for the queue, and the stream closes when this function returns, so the
    // last event has to be written first.
    await written;
  });
});

function jobOf(account: Account, id: string): SyncJob {
  return syncJobs.current.find((job) => job.id === id && job.ownerId === account.user._id) ?? refuse(404, 'no_job');
}
