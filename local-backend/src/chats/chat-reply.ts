import type { ChatReply, ServerMessage, UndoResult, VisitActions } from '#/wire/src/chat';
import { type Chat, isConversation } from './chat';

/** What follows an answer, or comes live. */
export function toReply(
  chat: Chat,
  next: ServerMessage[],
  progress: UndoResult = { visit: { type: chat.visitType } },
): ChatReply {
  return {
    ...progress,
    next_messages: next,
    case_id: chat.caseId,
    zelkmd_status: chat.status,
    actions: toActions(chat),
    current_stage: chat.stage,
    chat_header_title: chat.doctor ? `Chatting with ${chat.doctor.title}` : chat.title,
  };
}

export function toActions(chat: Chat): VisitActions {
  // What stands below a conversation is the footer's to say, whatever was asked last.
  if (isConversation(chat)) return { init_pubnub: true, undo: false, free_text_available: true };
  return { init_pubnub: false, undo: chat.interview !== undefined && !wasAnsweredByApp(chat) };
}

/** Such an answer has no bubble. Taken back, it would only be given again. */
function wasAnsweredByApp({ messages }: Chat): boolean {
  const id = messages.findLast(({ question_info }) => question_info)?.question_info?.question_id;
  const question = messages.find(({ _id }) => _id === id);
  const hasNoBubble = question?.type === 'client_query' || question?.type === 'chat_content_modal';
  return hasNoBubble || question?.subtype === 'system-notification';
}
