import { ProviderType, type ServerMessage } from '#/wire/src/chat';
import { reviewRenewal } from '../care-plan/renewals';
import { inPlainLetters } from '../catalogue/search';
import type { Chat } from '../chats/chat';
import { ownWordsIn } from '../chats/own-words';
import type { Said } from '../chats/say';
import { accountById } from '../people/accounts';
import { HELP, soundsDangerous } from '../safety/dangers';
import { addressed } from './about-child';
import { matterOf } from './answers/matter-of';
import { medicineCheck } from './answers/medicines';
import { moodTopics } from './answers/mood';
import {
  answerOn,
  careTeamTopicIn,
  GOODBYE,
  isMereGreeting,
  isTopic,
  mentionsMedicine,
  topicIn,
  topicsIn,
  waitsForCheck,
} from './answers/topics';
import * as lines from './lines';
import { advice, put, type Sendable, sourceOf, words } from './sendable';
import { dangerQuestion } from './sendables/danger-question';
import { finding } from './sendables/finding';
import { refillOffer } from './sendables/refill-offer';
import { topicMenu } from './sendables/topic-menu';
import { visitOf } from './visit';

// What the automated clinician says. Typed words decide at most which of her answers comes, never what is in it.

/** She has read the interview or the request, and what was written since. */
export function openTalk(chat: Chat): Said[] {
  const name = accountById(chat.ownerId)?.members[0]?.first_name ?? '';
  const hello = chat.renewal ? words(lines.greetingOnRefill(name)) : addressed(chat, words(lines.greeting(name)));
  if (!isOpen(chat, dangerQuestion)) return [hello, ...begin(chat, unansweredIn(chat))];
  chat.talk = { answered: [], hasToBegin: true };
  return [hello, ...put(dangerQuestion, chat)];
}

/** What she makes of all that, with what was asked meanwhile. */
function begin(chat: Chat, heard: ServerMessage[]): Said[] {
  chat.talk = undefined;
  // An interview's own answers are only taken up where they ask something.
  const hasAsked = matterOf(chat) === 'request' || heard.some(isTextOf(chat));
  const reply = hasAsked || topicsIn(chat, textsIn(chat, heard)).length ? replyTo(chat, heard) : [];
  if (!chat.renewal) return goOn(chat, [...put(finding, chat), ...reply]);
  // A member who doesn't wait for the review of a renewal gets its outcome now.
  const reviewed = chat.renewal === 'in_review' ? reviewRenewal(chat, true) : [];
  const offer = chat.renewal === 'to_talk_over' ? put(refillOffer, chat) : [];
  chat.renewal = 'decided';
  return goOn(chat, [...reply, ...reviewed, ...offer]);
}

/** Nothing where the member has said that this is all. */
export function answerMember(chat: Chat): Said[] | undefined {
  const heard = unansweredIn(chat);
  if (chat.talk?.hasToBegin) return begin(chat, heard);
  const texts = textsIn(chat, heard);
  if (topicIn(chat, texts) === GOODBYE) {
    // Somebody in danger who writes "ok" isn't taken leave of.
    if (lastSaidIn(chat)?.data?.text === HELP) return [];
    // A typed No may be meant for the question, which only its buttons answer.
    return isOpen(chat, medicineCheck) ? goOn(chat, put(medicineCheck, chat)) : undefined;
  }
  // "I have a plan" isn't about the care plan then.
  const isClear = isMereGreeting(texts) || topicsIn(chat, texts).some((id) => id in moodTopics);
  const mayHideDanger = matterOf(chat) === 'mood' && texts.length > 0 && !isClear;
  return mayHideDanger ? put(dangerQuestion, chat) : goOn(chat, replyTo(chat, heard));
}

/** What follows at once when a question is answered. Nothing where the answer was that this is all. */
export function followAnswer(chat: Chat, answered: Sendable, answer: ServerMessage): Said[] | undefined {
  const chosen = answer.data?.value;
  if (answered === topicMenu) return isTopic(chosen) ? goOn(chat, answerOn(chat, chosen)) : undefined;
  const said = put(answered, chat, answered.hear?.(chat, answer) ?? []);
  if (answered !== dangerQuestion) return said.length ? goOn(chat, said) : said;
  // Nothing else is said to somebody in danger.
  if (chosen !== false) return said;
  const heard = chat.messages.filter(isTextOf(chat)).slice(-1);
  return chat.talk?.hasToBegin ? begin(chat, heard) : goOn(chat, replyTo(chat, heard));
}

const NOBODY = ['no', 'nope', 'nah', 'nobody', 'no one', 'nadie'];

/** A member who goes on writing in place of a Yes or No is told where there is help. */
export function askForDanger(chat: Chat, text: string): Said[] | undefined {
  if (isOpen(chat, dangerQuestion)) {
    const isNo = NOBODY.includes(inPlainLetters(text));
    return isNo ? followAnswer(chat, dangerQuestion, { type: 'answer', data: { value: false } }) : [advice(HELP)];
  }
  if (!soundsDangerous(text)) return undefined;
  asksAgainBeforeMedicines(chat);
  return put(dangerQuestion, chat);
}

/** What was written may tell what speaks against one. */
function asksAgainBeforeMedicines({ talk }: Chat): void {
  if (talk?.medicineCheck === 'clear') talk.medicineCheck = 'open';
}

export function careTeamReplyTo(chat: Chat, text: string): Said[] {
  const topic = careTeamTopicIn(chat, text);
  const said = topic ? answerOn(chat, topic, true) : [words(lines.CARE_TEAM.other)];
  return said.map((message) => ({ ...message, provider_type: ProviderType.CT }));
}

/** All that the member has written and sent since she wrote last. */
function unansweredIn({ messages }: Chat): ServerMessage[] {
  return messages.slice(messages.findLastIndex(({ provider_type }) => provider_type === ProviderType.DOCTOR) + 1);
}

const isTextOf =
  ({ ownerId }: Chat) =>
  ({ type, sender_id }: ServerMessage) =>
    type === 'text' && sender_id === ownerId;

const textsIn = ({ ownerId }: Chat, messages: ServerMessage[]) => ownWordsIn({ ownerId, messages });

/** An honest word on a photo, and on what she doesn't understand. */
function replyTo(chat: Chat, heard: ServerMessage[]): Said[] {
  const photo = heard.some(({ type }) => type === 'photo') ? [words(lines.PHOTO_REPLY)] : [];
  const texts = textsIn(chat, heard);
  if (!texts.length) return photo;
  const topics = topicsIn(chat, texts);
  if (!topics.length || mentionsMedicine(texts)) asksAgainBeforeMedicines(chat);
  if (!topics.length) return [...photo, advice(lines.NOT_UNDERSTOOD)];
  const answers = topics.map((id) => answerOn(chat, id, true));
  // She asks one thing at a time, and at the end.
  const asking = answers.find(isAsking) ?? [];
  return [...photo, ...answers.filter((said) => !isAsking(said)).flat(), ...asking];
}

const TELLS = ['text', 'textNote', 'doctor_diagnosis', 'care_plan_widget', 'video_call'];

const isAsking = (said: Said[]) => !TELLS.includes(said.at(-1)?.type ?? 'text');

/** With what she can answer, unless she has asked something, or somebody plays her. It takes the place of the question before. */
function goOn(chat: Chat, said: Said[]): Said[] {
  const { phase, isPlayed } = visitOf(chat);
  if (phase !== 'with_clinician' || isPlayed) return said;
  const all = isAsking(said) ? said : [...said, ...put(waitsForCheck(chat) ? medicineCheck : topicMenu, chat)];
  const former = [topicMenu, medicineCheck].flatMap((sendable) => openQuestionOf(chat, sendable) ?? []);
  return all.map((message, index) => {
    const question_id = former[index]?._id;
    return question_id ? { ...message, question_info: { question_id } } : message;
  });
}

/** Her newest question of this kind, while it has no answer. */
function openQuestionOf({ messages }: Chat, sendable: Sendable): ServerMessage | undefined {
  const asked = messages.findLast(({ type, source }) => type === 'question' && source === sourceOf(sendable));
  return messages.some(({ question_info }) => question_info?.question_id === asked?._id) ? undefined : asked;
}

const lastSaidIn = ({ messages, ownerId }: Chat) => messages.findLast(({ sender_id }) => sender_id !== ownerId);

/** Nothing was said since. */
function isOpen(chat: Chat, sendable: Sendable): boolean {
  const last = lastSaidIn(chat);
  return last !== undefined && openQuestionOf(chat, sendable) === last;
}
