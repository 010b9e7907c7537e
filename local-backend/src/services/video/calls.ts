import type { CallEvent, CallMemberRecord, CallRecord, CallSession, CallSignal } from '#/wire/src/video';
import { clock } from '../../core/clock';
import { refuse } from '../../core/refuse';
import { seeded } from '../../core/seeded';
import { pushLiveMessage } from '../live/live-messages';

/** Long enough for an app that looks for another network. */
const SILENCE_ENDS_AFTER = 15_000;

export const calls = seeded<CallRecord[]>(() => []);
/** By user: how many requests for events they hold open, and how many they have made. */
const listening = seeded(() => new Map<string, { open: number; made: number }>());

/** Where a user's events are published. */
export const channelOf = (userId: string) => `video.${userId}`;

export function createCall(type: string, id: string, members: CallMemberRecord[]): CallRecord {
  const now = new Date(clock.now()).toISOString();
  const times = { created_at: now, updated_at: now, ended_at: null };
  const call: CallRecord = { type, id, cid: `${type}:${id}`, members, ...times, sessions: [], version: 1 };
  calls.current.push(call);
  tell(call, 'call.created');
  return call;
}

/** A call doesn't exist for those who are no members. */
export function callOf(userId: string, type: string, id: string): CallRecord {
  const own = calls.current.find((call) => call.type === type && call.id === id && isMember(call, userId));
  return own ?? refuse(404, 'call_not_found');
}

export function isMember({ members }: CallRecord, userId: string): boolean {
  return members.some(({ user_id }) => user_id === userId);
}

/** Also for a participant who comes back after a silence, or whose devices have changed. */
export function enter(call: CallRecord, userId: string, session: Omit<CallSession, 'user'>): void {
  if (call.ended_at) refuse(409, 'call_ended');
  const { user = { id: userId } } = call.members.find(({ user_id }) => user_id === userId) ?? {};
  const known = call.sessions.findIndex(({ session_id }) => session_id === session.session_id);
  if (known === -1) call.sessions.push({ ...session, user });
  else call.sessions[known] = { ...session, user };
  tell(call, known === -1 ? 'call.session_participant_joined' : 'call.updated');
}

export function leave(call: CallRecord, sessionId: string): void {
  const participant = call.sessions.find(({ session_id }) => session_id === sessionId);
  if (!participant) return;
  call.sessions = call.sessions.filter((session) => session !== participant);
  tell(call, 'call.session_participant_left', { participant });
}

export function endCall(call: CallRecord): void {
  if (call.ended_at) return;
  call.ended_at = new Date(clock.now()).toISOString();
  call.sessions = [];
  tell(call, 'call.ended');
}

export function passOn(call: CallRecord, signal: CallSignal): void {
  const receiver = call.sessions.find(({ session_id }) => session_id === signal.to) ?? refuse(404, 'session_not_found');
  publish(receiver.user.id, { type: 'call.signal', call_cid: call.cid, call, signal });
}

/** A user who stops asking for events has lost the connection or closed the app, and drops out of their calls. */
export async function whileListening<Result>(userId: string, wait: () => Promise<Result>): Promise<Result> {
  const state = listening.current.get(userId) ?? { open: 0, made: 0 };
  listening.current.set(userId, state);
  state.open += 1;
  state.made += 1;
  try {
    return await wait();
  } finally {
    state.open -= 1;
    const { made } = state;
    const hasGone = () => listening.current.get(userId) === state && !state.open && state.made === made;
    // In real time, as the connection is: a journey that advances the clock cuts nobody off.
    setTimeout(() => hasGone() && dropOut(userId), SILENCE_ENDS_AFTER).unref();
  }
}

function dropOut(userId: string): void {
  for (const call of calls.current) {
    for (const { session_id, user } of call.sessions) if (user.id === userId) leave(call, session_id);
  }
}

function tell(call: CallRecord, type: CallEvent['type'], details: Pick<CallEvent, 'participant'> = {}): void {
  call.version += 1;
  call.updated_at = new Date(clock.now()).toISOString();
  for (const { user_id } of call.members) publish(user_id, { type, call_cid: call.cid, call, ...details });
}

/** As the call is now: it may have changed again when the event is read. */
function publish(userId: string, event: CallEvent): void {
  pushLiveMessage(channelOf(userId), structuredClone(event));
}
