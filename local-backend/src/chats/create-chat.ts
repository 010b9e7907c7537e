/*
 * Builds a chat with fresh ids from what the request holds, adds the messages it brought and then
 * a first question from the server. The finished chat goes to the front of the shared
 * `chats.current`, which keeps the newest first. A missing type becomes "intake", which also fills
 * in the visit type and a missing subject.
 */
import { type NewCase, SERVER_ID } from '#/wire/src/chat';
import { newId } from '../core/new-id';
import { refuse } from '../core/refuse';
import { type Account, memberOf } from '../people/accounts';
import { addMessage, type Chat, chats } from './chat';

/** Opens a case. A request that says nothing of what it is for is refused. */
export function createChat(account: Account, body: Partial<NewCase>): Chat {
  if (!Object.values(body).some((value) => value !== undefined)) refuse(400, 'empty_case');
  const type = body.type ?? 'intake';
  const chat: Chat = {
    id: newId('chat'),
    ownerId: account.user._id,
    memberId: memberOf(account, body.member_id).id,
    caseId: newId('case'),
    type,
    subject: body.subject ?? type,
    title: titleOf(body),
    visitId: newId('visit'),
    visitType: type,
    messages: [],
    status: 'none',
    intents: body.selected_intents,
  };
  for (const message of body.messages ?? []) addMessage(chat, message);
  addMessage(chat, { type: 'text', sender_id: SERVER_ID, data: { text: 'Tell me more about what is wrong.' } });
  chats.current.unshift(chat);
  return chat;
}

function titleOf({ selected_intents: intents, selection, messages, subject, type }: Partial<NewCase>): string {
  const chosen = intents?.map((intent) => intent.label).join(', ');
  const searched = typeof selection?.name === 'string' ? selection.name : selection?.name[0];
  // An empty string is passed over like a missing value. With nothing but the type "primary_care",
  // the title becomes "Primary care".
  const named = chosen || searched || messages?.[0]?.userSelection || subject || type || 'Chat';
  return named.charAt(0).toUpperCase() + named.slice(1).replaceAll('_', ' ');
}
