import type { NewCase, ServerMessage } from '#/wire/src/chat';
import { type Chat, chatOf, chats } from '../chats/chat';
import { refuse } from '../core/refuse';
import { beforeTreatment } from '../interviews/before-treatment';
import { openQuestion } from '../interviews/interviewer';
import { sittingOf } from '../interviews/sitting';
import type { Account } from '../people/accounts';
import { askNext } from './interview-chat';

/** The chat behind a referral's questionnaire. It is made at the first press; later ones return to it. */
export function openQuestionnaire(account: Account, body: Partial<NewCase>, fresh: Chat): Chat {
  const parent = chatOf(account, body.parent_chat_id);
  const referral = parent.messages.find(({ _id }) => _id === body.message_id) ?? refuse(404, 'message_not_found');
  const begun = chats.current.find(({ referralId }) => referralId === referral._id);
  if (begun) return begun;
  const interview = { script: beforeTreatment.name, given: [] };
  const chat: Chat = { ...fresh, memberId: parent.memberId, referralId: referral._id, interview };
  askNext(chat);
  chats.current.push(chat);
  return chat;
}

/** After its last answer nothing can be taken back, and the referral's button leads to the answers. */
export function closeIfAnswered(chat: Chat): void {
  const sitting = chat.referralId && sittingOf(chat);
  if (!sitting || openQuestion(sitting)) return;
  chat.interview = undefined;
  chat.status = 'closed';
  const referral = referralOf(chat);
  if (!referral?.data) return;
  referral.data.button = { ...Object(referral.data.button), qx_status: 'closed', code: 'See my answers' };
}

function referralOf({ referralId }: Chat): ServerMessage | undefined {
  return chats.current.flatMap(({ messages }) => messages).find(({ _id }) => _id === referralId);
}
