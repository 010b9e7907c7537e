import { searchSentence } from '../../catalogue/search';
import type { Chat } from '../../chats/chat';
import type { Said } from '../../chats/say';
import { advice, put } from '../sendable';
import { illnessTopics } from './illness';
import { type Matter, matterOf } from './matter-of';
import { keptPrescriptionOf, medicineCheck, medicineTopics, owesMedicineCheck, prescribedFor } from './medicines';
import { moodTopics } from './mood';
import { practicalTopics, specialistTopics } from './practical';
import { refillTopics } from './refills';
import { askedIn, CANT_TELL, IN_PERSON, profileOf, questionOf, SEEN_TODAY, type Topic } from './topic';

/** All that she can answer. */
export const topics = {
  ...illnessTopics,
  ...medicineTopics,
  ...refillTopics,
  ...moodTopics,
  ...specialistTopics,
  ...practicalTopics,
  risks: {
    question: 'Does something speak against a medicine?',
    words:
      'allergic allergy pregnant pregnancy breastfeeding kidney liver heart disease thinner thinners blood pressure pills ' +
      'alergico alergica alergia embarazada embarazo lactancia rinon higado corazon anticoagulante',
    answer: () => medicineCheck,
  },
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

/** Of an illness that can’t be told from here, or can’t wait. */
const OFFERED_IN_DOUBT: TopicId[] = ['warnings', 'medicine'];

/** The app shows six buttons without a list, and the last one ends the visit. */
const MOST_OFFERED = 5;

/** What she hasn’t answered yet, for the buttons below her words. */
export function offeredIn(chat: Chat): TopicId[] {
  const matter = matterOf(chat);
  const { condition } = askedIn(chat);
  const isInDoubt = matter === 'illness' && (!condition || profileOf(condition).isUrgent);
  const ids = isInDoubt ? OFFERED_IN_DOUBT : OFFERED[matter];
  return ids.filter((id) => !chat.talk?.answered.includes(id)).slice(0, MOST_OFFERED);
}

export const GOODBYE = 'goodbye';

const farewell = {
  id: GOODBYE,
  name: 'That’s all, thank you',
  alsoKnownAs:
    'no nope nothing else more thanks thx ty ok okay good great perfect bye goodbye gracias nada mas eso es todo adios',
} as const;

/** What the typed words ask for. Nothing where that isn’t clear. */
export function topicIn(chat: Chat, texts: string[]): TopicId | typeof GOODBYE | undefined {
  const isAboutMood = matterOf(chat) === 'mood';
  const unfit = Object.keys(isAboutMood ? { ...illnessTopics, ...medicineTopics } : moodTopics);
  const entries = idsOf(topics)
    .filter((id) => !unfit.includes(id))
    .map((id) => ({ id, name: questionOf(topics[id], chat), alsoKnownAs: topics[id].words }));
  const found = texts.flatMap((text) => searchSentence([...entries, farewell], text).map(({ id }) => id));
  return found.find((id) => id !== GOODBYE) ?? found[0];
}

const CARE_TEAM: TopicId[] = ['payment', 'insurance', 'renewal', 'results', 'pharmacy'];

/** What its menu offers: bills, insurance, prescriptions and tests. */
export function careTeamTopicIn(chat: Chat, text: string): TopicId | undefined {
  const id = topicIn(chat, [text]);
  return id !== GOODBYE && id && CARE_TEAM.includes(id) ? id : undefined;
}

/** Her answer. One to typed words begins with the question, so that a mistake shows. */
export function answerOn(chat: Chat, id: TopicId, isTyped = false): Said[] {
  const topic: Topic = topics[id];
  const answer = topic.answer(askedIn(chat));
  const question = isTyped ? [`**${questionOf(topic, chat)}**`] : [];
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
  const always: TopicId[] = isUnclear ? ['warnings'] : (ALWAYS_ADVISED[matter] ?? []);
  const unfit = { ...practicalTopics, ...(isUnclear ? { ...illnessTopics, ...medicineTopics } : {}) };
  const ids = idsOf(topics).filter((id) => always.includes(id) || (chat.talk?.answered.includes(id) && !(id in unfit)));
  const advised = ids.flatMap((id) => {
    const topic: Topic = topics[id];
    const answer = topic.answer(asked);
    return Array.isArray(answer) ? [[`**${questionOf(topic, chat)}**`, ...answer].join('\n')] : [];
  });
  return isUnclear ? [`${CANT_TELL}\n${IN_PERSON}`, ...advised] : advised;
}

const ALWAYS_ADVISED: Partial<Record<Matter, TopicId[]>> = {
  illness: ['helps', 'medicine', 'warnings', 'duration'],
  mood: ['whoHelps', 'meanwhile'],
};

/** Whether a prescription only waits for the question before it. */
export function owesPrescription(chat: Chat): boolean {
  const asked = askedIn(chat);
  const isKept = !chat.talk?.medicineCheck && keptPrescriptionOf(asked) !== undefined;
  return prescribedFor(asked) !== undefined && !isKept && owesMedicineCheck(asked);
}
