/*
 * Serves calls over HTTP: members wait for events by long polling, and other requests look up,
 * make, join, leave or end a call or hand a signal on. The middleware first settles who is asking,
 * and the handlers take that id from the context, not from the body. Requests on an existing call
 * go through `callOf` with that id before anything changes, and what changes there reaches the
 * members through `/events`.
 */
import { Hono } from 'hono';
import { createMiddleware } from 'hono/factory';
import type { CallEvents, CallRecord, CallSession, CallSignal, JoinedCall } from '#/wire/src/video';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import { accountById } from '../../people/accounts';
import { messagesAfter, nextToken } from '../live/live-messages';
import { callOf, calls, channelOf, createCall, endCall, enter, isMember, leave, passOn, whileListening } from './calls';
import { readVideoUser } from './video-keys';

const LONGEST_WAIT = 25_000;

interface Caller {
  Variables: { userId: string };
}

export const videoRoutes = new Hono<Caller>();

// Has to stand before the routes: Hono runs handlers in the order they were registered, so a route
// above it would find no `userId`.
videoRoutes.use(
  createMiddleware<Caller>(async (context, next) => {
    context.set('userId', await readVideoUser(context));
    await next();
  }),
);

/** Without `after`, it answers at once with where to begin. */
videoRoutes.get('/events', async (context) => {
  const { userId } = context.var;
  // A missing `after` becomes NaN and an empty one 0; both count as no position yet.
  const after = Number(context.req.query('after'));
  if (!after) return context.json<CallEvents>({ events: [], next: nextToken() });
  const { signal } = context.req.raw;
  const messages = await whileListening(userId, () => messagesAfter(after, [channelOf(userId)], signal, LONGEST_WAIT));
  // With nothing new, the caller gets its own `after` back and asks again from the same place.
  return context.json({ events: messages.map(({ message }) => message), next: messages.at(-1)?.token ?? after });
});

/** Those that the caller is a member of, and that last. */
videoRoutes.post('/calls/query', async (context) => {
  const { filter_conditions, limit } = await readBody<CallQuery>(context);
  const wanted = filter_conditions?.members?.$in ?? [];
  // A filter that names nobody passes too, since the search below goes by the caller's id and not
  // by this list.
  if (wanted.some((id) => id !== context.var.userId)) refuse(403, 'not_yours');
  const open = calls.current.filter((call) => !call.ended_at && isMember(call, context.var.userId));
  // `filter` has made a new array, so sorting in place leaves the order of `calls.current` alone.
  const latestFirst = open.sort((one, other) => other.updated_at.localeCompare(one.updated_at));
  return context.json({ calls: latestFirst.slice(0, limit) });
});

interface CallQuery {
  filter_conditions: { members?: { $in?: string[] } };
  limit: number;
}

videoRoutes.get('/calls/:type/:id', (context) => {
  const { type, id } = context.req.param();
  return context.json(callOf(context.var.userId, type, id));
});

/** An unknown call is made, with the caller alone. */
videoRoutes.post('/calls/:type/:id', (context) => {
  const { type, id } = context.req.param();
  const { userId } = context.var;
  // A known call goes through `callOf`, so asking to make it gives a stranger no way in and never
  // adds a second call with the same type and id.
  if (calls.current.some((call) => call.type === type && call.id === id)) return context.json(callOf(userId, type, id));
  const name = accountById(userId)?.user.name ?? undefined;
  return context.json(createCall(type, id, [{ user_id: userId, role: 'user', user: { id: userId, name } }]));
});

/** The clinician ends a call for everybody. */
videoRoutes.post('/calls/:type/:id/end', (context) => {
  const { type, id } = context.req.param();
  const { userId } = context.var;
  const call = callOf(userId, type, id);
  // Being a member is not enough: the patient has the role `user` and gets a 403.
  if (!call.members.some(({ user_id, role }) => user_id === userId && role === 'doctor')) refuse(403, 'not_the_doctor');
  endCall(call);
  return context.json(call);
});

// PUT and PATCH do the same and differ only in the reply. A device left out of the body counts as
// off, so a PATCH with `microphone` alone also reports the camera as off.
videoRoutes.on(['PUT', 'PATCH'], '/calls/:type/:id/sessions/:session', async (context) => {
  const { type, id, session } = context.req.param();
  const { camera = false, microphone = false } = await readBody<CallSession>(context);
  const call = callOf(context.var.userId, type, id);
  ownSession(call, context.var.userId, session);
  enter(call, context.var.userId, { session_id: session, camera, microphone });
  return context.req.method === 'PUT'
    ? context.json<JoinedCall>({ call, ice_servers: [] })
    : context.json<CallRecord>(call);
});

videoRoutes.delete('/calls/:type/:id/sessions/:session', (context) => {
  const { type, id, session } = context.req.param();
  const call = callOf(context.var.userId, type, id);
  ownSession(call, context.var.userId, session);
  leave(call, session);
  return context.json({});
});

videoRoutes.post('/calls/:type/:id/signals', async (context) => {
  const { type, id } = context.req.param();
  const { from = '', to = '', ...step } = await readBody<CallSignal>(context);
  const call = callOf(context.var.userId, type, id);
  ownSession(call, context.var.userId, from);
  passOn(call, { from, to, ...step });
  return context.json({});
});

/**
 * An id that no session has yet passes, which lets a first PUT claim it. From then on it belongs
 * to that user, and others get a 403.
 */
function ownSession({ sessions }: CallRecord, userId: string, sessionId: string): void {
  const known = sessions.find(({ session_id }) => session_id === sessionId);
  if (known && known.user.id !== userId) refuse(403, 'not_yours');
}
