/*
 * Ties calls to a chat by id alone: the chat's id, a dot and a running number. A chat has one open
 * call at a time, reused until it ends.
 */
import type { CallRecord } from '#/wire/src/video';
import type { Chat } from '../../chats/chat';
import { CLINICIAN_ID } from '../../clinician/sendable';
import { accountById } from '../../people/accounts';
import { toDoctor } from '../../visits/clinicians';
import { calls, createCall, endCall } from './calls';

/** The open call of the chat's visit; the clinician opens another one when there is none. */
export function openVisitCall(chat: Chat): CallRecord {
  const former = callsOf(chat);
  const open = former.find(({ ended_at }) => !ended_at);
  if (open) return open;
  const name = accountById(chat.ownerId)?.user.name ?? undefined;
  const { title, pic } = chat.doctor ?? toDoctor();
  // After two ended calls the new id ends in `.3`. Counting works only while ended calls stay in
  // the list.
  return createCall('default', `${chat.id}.${former.length + 1}`, [
    { user_id: CLINICIAN_ID, role: 'doctor', user: { id: CLINICIAN_ID, name: title, image: pic } },
    { user_id: chat.ownerId, role: 'user', user: { id: chat.ownerId, name } },
  ]);
}

export function endVisitCalls(chat: Chat): void {
  for (const call of callsOf(chat)) endCall(call);
}

function callsOf({ id }: Chat): CallRecord[] {
  // The dot keeps chat `a1` from picking up the calls of `a10`.
  return calls.current.filter((call) => call.id.startsWith(`${id}.`));
}
