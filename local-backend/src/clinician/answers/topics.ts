import type { Advice } from '../../care-plan/care-plans';
import { referTo } from '../../care-plan/orders';
import { type CareId, careFor, type OfferedTopic } from '../../catalogue/cares';
import type { Chat } from '../../chats/chat';
import type { Said } from '../../chats/say';
import { told } from '../../chats/wording';
import { careOf } from '../care-of';
import { WHO_CHOOSES } from '../lines';
import { medicineIn } from '../medicine-in';
import { advice, put } from '../sendable';
import { illnessTopics, isContagious } from './illness';
import { medicineTopics } from './medicines';
import { moodTopics } from './mood';
import { practicalTopics, specialistTopics } from './practical';
import { refillTopics } from './refills';
import { askedIn, type Topic } from './topic';

/** All that she can answer. */
export const topics = {
  ...illnessTopics,
  ...medicineTopics,
  ...refillTopics,
  ...moodTopics,
  ...specialistTopics,
  ...practicalTopics,
} satisfies Record<OfferedTopic, Topic>;

export type TopicId = keyof typeof topics;

export const isTopic = (id: unknown): id is TopicId => typeof id === 'string' && Object.hasOwn(topics, id);

/** Behind "Something else". */
const FOR_EVERYBODY: TopicId[] = ['price', 'sickNote', 'results', 'renewal', 'specialist', 'video', 'person'];

/** The app shows six buttons without a list, and the last two are always the same. */
const MOST_OFFERED = 4;

export const SOMETHING_ELSE = 'something_else';
export const GOODBYE = 'goodbye';

/** The buttons below her words: by what the chat is about, and what she has answered. Typed words change none of them. */
export function offeredIn(chat: Chat): TopicId[] {
  const { answered = [] } = chat.talk ?? {};
  const { condition } = askedIn(chat);
  const own = careFor(careOf(chat) ?? 'unclear')
    .offers.filter(isTopic)
    .filter((id) => id !== 'contagion' || isContagious(condition));
  const isOpen = (id: TopicId) => !answered.includes(id);
  let offered = own.filter(isOpen);
  // Each time the next ones, and after the last the first again.
  for (const _ of answered.filter((id) => id === SOMETHING_ELSE)) {
    offered = [...new Set([...offered.slice(MOST_OFFERED), ...FOR_EVERYBODY.filter(isOpen), ...offered])];
  }
  return offered.slice(0, MOST_OFFERED);
}

export const questionOn = (chat: Chat, id: TopicId) => told(chat, topics[id].question);

const HOW_TO_BOOK = 'Call for a time. Your insurer’s website lists who is near you and takes new patients.';

const referralTo = (specialist: string) => [`I’ve written a referral: ${specialist}.`, HOW_TO_BOOK];

/** Her answer to the button, with the referral that it promises. */
export function answerOn(chat: Chat, id: TopicId): Said[] {
  const { refersTo, ...topic }: Topic = topics[id];
  const answer = topic.answer(askedIn(chat));
  if (refersTo) referTo(chat, refersTo, HOW_TO_BOOK);
  // The question before a medicine comes first, and the medicine with its answer.
  noteAnswered(chat, id);
  if (!Array.isArray(answer)) return put(answer, chat);
  return [advice([...answer, ...(refersTo ? referralTo(refersTo) : [])].join('\n\n'))];
}

export function noteAnswered(chat: Chat, id: string): void {
  chat.talk = { ...chat.talk, answered: [...(chat.talk?.answered ?? []), id] };
}

/** Whom everybody is referred to who comes for the same, asked for or not. */
export function referAsAdvised(chat: Chat): void {
  const { advises = [] } = careFor(careOf(chat) ?? 'unclear');
  for (const { refersTo } of advises.filter(isTopic).map((id): Topic => topics[id])) {
    if (refersTo) referTo(chat, refersTo, HOW_TO_BOOK);
  }
}

/** Of no use once the visit is over. */
const PASSING: string[] = Object.keys({ ...practicalTopics, pickUp: refillTopics.pickUp });

/** What she has advised, for the care plan: what belongs into every one of its kind, and what was asked besides. */
export function adviceIn(chat: Chat): Advice[] {
  const care = careOf(chat) ?? 'unclear';
  const { advises = [], says = [] } = careFor(care);
  const { answered = [] } = chat.talk ?? {};
  const asked = askedIn(chat);
  const medicine = medicineIn(chat);
  const advised = Object.keys(topics)
    .filter(isTopic)
    .filter((id) => advises.includes(id) || (answered.includes(id) && !PASSING.includes(id)))
    .map((id): Advice => {
      const { refersTo, answer: answerTo }: Topic = topics[id];
      const answer = answerTo(asked);
      const own = Array.isArray(answer) ? answer : [medicine === 'ask' ? READ_IN_CHAT : WHO_CHOOSES];
      const texts = refersTo ? [...own, ...referralTo(refersTo)] : own;
      const named = id in medicineTopics && medicine && medicine !== 'ask' ? medicine.prescribed?.name : undefined;
      return { title: questionOn(chat, id), texts, medicine: named };
    });
  const kept = says.slice(LEAD_TO_CARD.includes(care) ? 1 : 0);
  return kept.length ? [{ texts: kept.map((line) => told(chat, line)) }, ...advised] : advised;
}

const READ_IN_CHAT = 'Answer the question in your visit’s chat, and you read it there.';

/** Their first words only lead to the card with what was found. */
const LEAD_TO_CARD: CareId[] = ['known', 'unsure', 'outdated'];
