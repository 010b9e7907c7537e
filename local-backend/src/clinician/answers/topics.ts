import { inPlainLetters, searchSentence } from '../../catalogue/search';
import type { Chat } from '../../chats/chat';
import type { Said } from '../../chats/say';
import { type ConditionCode, conditionNames } from '../../interviews/conditions';
import { advice, put } from '../sendable';
import { illnessTopics, isContagious, warningSignsOf } from './illness';
import { type Matter, matterOf } from './matter-of';
import { keptPrescriptionOf, medicineTopics, owesMedicineCheck, prescribedFor, WHO_CHOOSES } from './medicines';
import { moodTopics } from './mood';
import { practicalTopics, specialistTopics } from './practical';
import { NOTHING_YET, prescribedIn, refillTopics } from './refills';
import { askedIn, CANT_TELL, IN_PERSON, profileOf, questionOf, SEEN_TODAY, type Topic } from './topic';

/** All that she can answer. */
export const topics = {
  ...illnessTopics,
  ...medicineTopics,
  ...refillTopics,
  ...moodTopics,
  ...specialistTopics,
  ...practicalTopics,
} satisfies Record<string, Topic>;

export type TopicId = keyof typeof topics;

export const isTopic = (id: unknown): id is TopicId => typeof id === 'string' && Object.hasOwn(topics, id);

const idsOf = <Topics extends Partial<Record<TopicId, Topic>>>(some: Topics) => Object.keys(some).filter(isTopic);

const OFFERED: Record<Matter, TopicId[]> = {
  illness: ['helps', 'medicine', 'contagion', 'everydayLife', 'warnings', 'duration'],
  mood: idsOf(moodTopics),
  refill: idsOf(refillTopics),
  referral: idsOf(specialistTopics),
  request: ['price', 'results', 'nextSteps'],
};

/** Whether an illness can’t be told from here, or has to be looked at in person. */
const isInDoubt = (matter: Matter, condition?: ConditionCode) =>
  matter === 'illness' && !(condition && profileOf(condition).course);

const OFFERED_IN_DOUBT: TopicId[] = ['warnings', 'medicine'];

/** Where nothing was renewed, there is nothing to pick up. */
const OFFERED_ON_REFUSAL: TopicId[] = ['sideEffects'];

/** The app shows six buttons without a list, and the last one ends the visit. */
const MOST_OFFERED = 5;

/** What she hasn’t answered yet, for the buttons below her words. */
export function offeredIn(chat: Chat): TopicId[] {
  const matter = matterOf(chat);
  const { condition } = askedIn(chat);
  const isRefused = matter === 'refill' && !prescribedIn(chat).length;
  const ids = isInDoubt(matter, condition) ? OFFERED_IN_DOUBT : isRefused ? OFFERED_ON_REFUSAL : OFFERED[matter];
  const isFit = (id: TopicId) => id !== 'contagion' || isContagious(condition);
  return ids.filter((id) => isFit(id) && !chat.talk?.answered.includes(id)).slice(0, MOST_OFFERED);
}

export const GOODBYE = 'goodbye';

/** Somebody who writes anything else has more to say: "no energy at all" is no goodbye. */
const GOODBYES = new Set(
  (
    'no nope nah nothing else more questions thats it all for now thanks thank thx ty you so very much youve been helpful doc doctor ' +
    'im good ok okay great perfect bye goodbye gracias muchas muy amable doctora nada mas preguntas eso es todo adios'
  ).split(' '),
);

const GREETINGS = new Set(`${practicalTopics.greeting.words} there doctor doctora dr patel`.split(' '));

/** Nothing else stands there that could tell how somebody is. */
export const isMereGreeting = (texts: string[]) =>
  inPlainLetters(texts.join(' '))
    .split(' ')
    .every((word) => GREETINGS.has(word));

/** All that was asked, each thing once. */
export function topicsIn(chat: Chat, texts: string[]): TopicId[] {
  const parts = texts.flatMap((text) => text.split(/[.,;?!\n]+|\b(?:and|y)\b/i)).filter(inPlainLetters);
  const found = parts.map((part) => topicIn(chat, [part]));
  // "What should I do?" is about the words before it.
  const topics = found.every(Boolean) ? found : [topicIn(chat, texts)];
  return [...new Set(topics)].filter(isTopic);
}

/** What the typed words ask for, taken as one sentence. Nothing where that isn’t clear. */
export function topicIn(chat: Chat, texts: string[]): TopicId | typeof GOODBYE | undefined {
  // Numbers tell how much or how old, not what is asked.
  const typed = texts.join(' ').replace(/\d+/g, ' ');
  const words = inPlainLetters(typed).split(' ');
  if (words.every((word) => GOODBYES.has(word))) return GOODBYE;
  const matter = matterOf(chat);
  const unfit = {
    ...(matter === 'mood' ? { ...medicineTopics, ...refillTopics } : moodTopics),
    ...(matter === 'illness' ? {} : illnessTopics),
  };
  const signs = warningSignsOf(askedIn(chat)).join(' ');
  const entries = idsOf(topics)
    .filter((id) => !(id in unfit))
    .map((id) => ({
      id,
      name: questionOf(topics[id], chat),
      alsoKnownAs: id === 'warnings' ? `${topics[id].words} ${signs}` : topics[id].words,
    }));
  return searchSentence(entries, typed)[0]?.id;
}

/** Whether any word is about medicines, or what speaks against one, whatever else is asked. */
export function mentionsMedicine(texts: string[]): boolean {
  const entries = Object.values(medicineTopics).map(({ words }) => ({ name: words }));
  return inPlainLetters(texts.join(' '))
    .split(' ')
    .some((word) => searchSentence(entries, word).length);
}

const CARE_TEAM: TopicId[] = ['payment', 'insurance', 'renewal', 'results', 'pharmacy'];

/** What its menu offers: bills, insurance, prescriptions and tests. */
export function careTeamTopicIn(chat: Chat, text: string): TopicId | undefined {
  const id = topicIn(chat, [text]);
  return id !== GOODBYE && id && CARE_TEAM.includes(id) ? id : undefined;
}

/** Her answer. One to typed words begins with the question, and what it is about, so that a mistake shows. */
export function answerOn(chat: Chat, id: TopicId, isTyped = false): Said[] {
  const topic: Topic = topics[id];
  const asked = askedIn(chat);
  const answer = topic.answer(asked);
  const about =
    asked.condition && (id in illnessTopics || id in medicineTopics) ? `${conditionNames[asked.condition]}: ` : '';
  const question = isTyped ? [`**${about}${questionOf(topic, chat)}**`] : [];
  if (!Array.isArray(answer)) return [...question.map(advice), ...put(answer, chat)];
  chat.talk = { ...chat.talk, answered: [...(chat.talk?.answered ?? []), id] };
  return [advice([...question, ...answer].join('\n\n'))];
}

/** What she has advised, for the care plan: what belongs into every one of its kind, and what was asked besides. */
export function adviceIn(chat: Chat): string[] {
  const matter = matterOf(chat);
  const asked = askedIn(chat);
  const { condition } = asked;
  if (matter === 'illness' && condition && profileOf(condition).isUrgent) return [SEEN_TODAY];
  const isUnclear = matter === 'illness' && !condition;
  const always: TopicId[] = isInDoubt(matter, condition) ? ['warnings'] : (ALWAYS_ADVISED[matter] ?? []);
  const unfit = { ...practicalTopics, ...(isUnclear ? { ...illnessTopics, ...medicineTopics } : {}) };
  const ids = idsOf(topics).filter((id) => always.includes(id) || (chat.talk?.answered.includes(id) && !(id in unfit)));
  const advised = ids.flatMap((id) => {
    const topic: Topic = topics[id];
    const answer = topic.answer(asked);
    const unasked = id === 'medicine' ? [WHO_CHOOSES] : [];
    const texts = Array.isArray(answer) && !answer.includes(NOTHING_YET) ? answer : unasked;
    return texts.length ? [[`**${questionOf(topic, chat)}**`, ...texts].join('\n')] : [];
  });
  return isUnclear ? [`${CANT_TELL}\n${IN_PERSON}`, ...advised] : advised;
}

const ALWAYS_ADVISED: Partial<Record<Matter, TopicId[]>> = {
  illness: ['helps', 'medicine', 'warnings', 'duration'],
  mood: ['whoHelps', 'meanwhile'],
};

/** Whether a prescription, or a medicine that she has named already, only waits for the question before it. */
export function waitsForCheck(chat: Chat): boolean {
  const asked = askedIn(chat);
  if (!owesMedicineCheck(asked)) return false;
  const isKept = !chat.talk?.medicineCheck && keptPrescriptionOf(asked) !== undefined;
  return chat.talk?.answered.includes('medicine') || (prescribedFor(asked) !== undefined && !isKept);
}
