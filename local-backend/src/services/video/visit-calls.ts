import type { CallRecord } from '#/wire/src/video';
import type { Chat } from '../../chats/chat';
import { CLINICIAN, CLINICIAN_ID } from '../../clinician/lines';
import { accountById } from '../../people/accounts';
import { calls, createCall, endCall } from './calls';

/** The open call of the chat's visit; the clinician opens another one when there is none. */
export function openVisitCall(chat: Chat): CallRecord {
  const former = callsOf(chat);
  const open = former.find(({ ended_at }) => !ended_at);
  if (open) return open;
  const name = accountById(chat.ownerId)?.user.name ?? undefined;
  return createCall('default', `${chat.id}.${former.length + 1}`, [
    { user_id: CLINICIAN_ID, role: 'doctor', user: { id: CLINICIAN_ID, name: CLINICIAN.title, image: CLINICIAN.pic } },
    { user_id: chat.ownerId, role: 'user', user: { id: chat.ownerId, name } },
  ]);
}

export function endVisitCalls(chat: Chat): void {
  for (const call of callsOf(chat)) endCall(call);
}

function callsOf({ id }: Chat): CallRecord[] {
  return calls.current.filter((call) => call.id.startsWith(`${id}.`));
}
