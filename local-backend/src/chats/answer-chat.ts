/*
 * Stores a member's answer or takes messages back, and moves the chat's read mark along. Both ways
 * first check that the app has seen what the server said last, so a refusal leaves the chat as it
 * was.
 */
import { type AnswerBody, type ChatReply, SERVER_ID, type SyncInfo } from '#/wire/src/chat';
import { refuse } from '../core/refuse';
import { addMessage, type Chat } from './chat';

/** Keeps the answer and says what follows it. */
export function answerChat(chat: Chat, answer: Partial<AnswerBody>): ChatReply {
  if (chat.status === 'closed' && answer.source === 'virtual_doctor') refuse(409, 'case_closed');
  requireInSync(chat, answer.syncInfo);
  // The two fields taken out here don't belong in the stored message. sender_id is set after the
  // spread, so the request can't name another sender.
  const { syncInfo, skip_email, ...message } = answer;
  const stored = addMessage(chat, { ...message, type: answer.type ?? 'answer', sender_id: chat.ownerId });
  chat.lastReadId = stored._id;

  const isConversation = chat.visitType === 'virtual_doctor' || chat.visitType === 'care_team';
  // Added after the read mark was set, so this reply counts as unread.
  const next = isConversation
    ? []
    : [addMessage(chat, { type: 'text', sender_id: SERVER_ID, data: { text: 'Thank you, I have noted that.' } })];
  return {
    response: { _id: stored._id, timestamp: stored.timestamp, member_id: chat.memberId, source: stored.source },
    next_messages: next,
    case_id: chat.caseId,
    zelkmd_status: chat.status,
    actions: { init_pubnub: isConversation, undo: !isConversation },
    current_stage: chat.stage,
  };
}

/** Takes back the message and everything after it. */
export function undoFrom(chat: Chat, messageId: string | undefined, syncInfo: SyncInfo | undefined): void {
  requireInSync(chat, syncInfo);
  const index = chat.messages.findIndex((message) => message._id === messageId);
  // Has to come before the splice: with -1 that would cut off the last message.
  if (index < 0) refuse(404, 'message_not_found');
  chat.messages.splice(index);
  chat.lastReadId = chat.messages.at(-1)?._id;
}

/** The app answers what it has seen. When the server has said more since, it has to load the chat again. */
function requireInSync(chat: Chat, syncInfo: SyncInfo | undefined): void {
  const seen = syncInfo?.latestMessageId;
  if (!seen) return;
  const index = chat.messages.findIndex((message) => message._id === seen);
  const missed = chat.messages.slice(index + 1).some((message) => message.sender_id === SERVER_ID);
  // An id that is no longer in the chat, for instance after an undo elsewhere, is refused too.
  if (index < 0 || missed) refuse(409, 'out_of_sync');
}
