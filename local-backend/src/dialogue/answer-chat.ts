import { type AnswerBody, type ChatReply, ChatType, type ServerMessage, type SyncInfo } from '#/wire/src/chat';
import { addMessage, type Chat, isConversation } from '../chats/chat';
import { toReply } from '../chats/chat-reply';
import { publish } from '../chats/publish';
import { hearMember, reviewSoon, takesUpAgain } from '../clinician/doctor-service';
import { refuse } from '../core/refuse';
import { recall } from '../interviews/interviewer';
import { isResults } from '../interviews/results/results';
import { sittingOf } from '../interviews/sitting';
import { answerOnTopic, offerTopics } from '../knowledge/knowledge-agent';
import type { Account } from '../people/accounts';
import { manner } from '../terse/manner';
import { toProgress } from './chat-records';
import { askNext, keepAnswer, takeAnswer } from './interview-chat';
import { closeIfAnswered } from './questionnaire-chat';

/** Keeps the answer and says what follows it. */
export function answerChat(account: Account, chat: Chat, body: Partial<AnswerBody>): ChatReply {
  const isOver = chat.status === 'closed' && body.source === 'virtual_doctor';
  if (isOver && !takesUpAgain(chat)) refuse(409, 'case_closed');
  const known = findAnswerByJoining(chat, body);
  if (known) return { ...reply(chat, []), response: confirm(chat, known) };
  requireInSync(chat, body.syncInfo);
  const { syncInfo, skip_email, ...given } = body;
  const answer = inWords({ ...given, type: given.type ?? 'answer' });
  const wasConversation = isConversation(chat);
  const sitting = wasConversation ? undefined : sittingOf(chat);
  if (sitting) takeAnswer(account, chat, sitting, answer);

  const stored = keepAnswer(chat, answer);
  chat.lastReadId = stored._id;
  const response = confirm(chat, stored);
  const followed = { ...reply(chat, whatFollows(chat, stored)), response };
  if (!wasConversation) return followed;
  // As with the real service, whoever is on the live channel gets the reply twice.
  publish(chat, followed);
  return manner.current.isTerse ? { response } : followed;
}

const reply = (chat: Chat, next: ServerMessage[]) => toReply(chat, next, toProgress(chat));

/** A popup's answer comes without the word that was pressed. */
function inWords(answer: ServerMessage): ServerMessage {
  const { value, display } = answer.data ?? {};
  if (typeof value !== 'boolean' || display) return answer;
  return { ...answer, data: { ...answer.data, display: value ? 'Yes' : 'No' } };
}

function confirm({ memberId }: Chat, { _id = '', timestamp = 0, source }: ServerMessage): ChatReply['response'] {
  return { _id, timestamp, member_id: memberId, source };
}

/** A member who has joined the visit that was asked for has answered, before the app could say so. */
function findAnswerByJoining(chat: Chat, { data, question_info }: Partial<AnswerBody>): ServerMessage | undefined {
  const id = question_info?.question_id;
  if (!id || data?.value !== null || !isConversation(chat)) return undefined;
  return chat.messages.find((message) => message.question_info?.question_id === id);
}

/** Takes back the answer and everything after it. */
export function undoFrom(chat: Chat, messageId: string | undefined, syncInfo: SyncInfo | undefined): void {
  requireInSync(chat, syncInfo);
  const index = chat.messages.findIndex(({ _id, sender_id }) => _id === messageId && sender_id === chat.ownerId);
  if (index < 0) refuse(404, 'message_not_found');
  if (isConversation(chat)) refuse(409, 'out_of_sync');
  chat.messages.splice(index);
  chat.lastReadId = chat.messages.at(-1)?._id;
  chat.hasResults = chat.messages.some(isResults);
  const sitting = sittingOf(chat);
  const check = sitting?.script.steps.find((step) => 'question' in step && step.saves === 'medicineAnswer');
  // A slip of the finger is no Yes.
  if (sitting && check && !recall(sitting).facts.has(check.id)) chat.lastMedicineAnswer = undefined;
}

function whatFollows(chat: Chat, answer: ServerMessage): ServerMessage[] {
  if (isConversation(chat)) return hearMember(chat, answer);
  if (chat.type === ChatType.Knowledge) {
    const asked = chat.messages.find(({ _id }) => _id === answer.question_info?.question_id);
    const value = answer.data?.value;
    const said = asked?.type === 'question' ? answerOnTopic(value) : offerTopics(String(value ?? ''));
    return said.map((message) => addMessage(chat, message));
  }
  const said = askNext(chat);
  if (isConversation(chat)) reviewSoon(chat);
  closeIfAnswered(chat);
  return said;
}

/** The app answers what it has seen. When the chat has gone on since, it has to load it again. */
function requireInSync(chat: Chat, syncInfo: SyncInfo | undefined): void {
  if (syncInfo && syncInfo.latestMessageId !== chat.messages.at(-1)?._id) refuse(409, 'out_of_sync');
}
