import { createMiddleware } from 'hono/factory';
import { seeded } from './seeded';

/** A repeat follows its request at once, so that few answers have to be kept. */
const KEPT = 100;

const answers = seeded(() => new Map<string, Promise<Response>>());

/**
 * Phones and browsers send a request again by themselves when its connection breaks, and tell nobody. The repeat has the
 * same id. It changes nothing, and is answered like the first one, for which it waits. What the app itself sends again has
 * an id of its own.
 */
export const answerOnce = createMiddleware(async (context, next) => {
  const { method, url } = context.req;
  const requestId = context.req.header('x-drelm-request-id');
  if (method === 'GET' || !requestId) return next();

  const key = [requestId, method, url, context.req.header('authorization')].join(' ');
  const former = answers.current.get(key);
  if (former) return (await former).clone();

  const answer = next().then(() => context.res.clone());
  answers.current.set(key, answer);
  const [oldest = ''] = answers.current.keys();
  if (answers.current.size > KEPT) answers.current.delete(oldest);
  await answer;
});
