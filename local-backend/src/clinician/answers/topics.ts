import { prescribedIn } from '../../care-plan/care-plans';
import { suggestFor } from '../../catalogue/search';
import type { Chat } from '../../chats/chat';
import type { Said } from '../../chats/say';
import type { ConditionCode } from '../../interviews/conditions';
import { WHO_CHOOSES } from '../lines';
import { advice, put } from '../sendable';
import { writtenTo } from '../written-to';
import { illnessTopics, isContagious } from './illness';
import { type Matter, matterOf } from './matter-of';
import { formerPrescriptionOf, goesOnTaking, medicineTopics, owesMedicineCheck, prescribedFor } from './medicines';
import { moodTopics } from './mood';
import { practicalTopics, specialistTopics } from './practical';
import { NOTHING_YET, refillTopics } from './refills';
import { type Asked, askedIn, CANT_TELL, IN_PERSON, profileOf, questionOf, SEEN_TODAY, type Topic } from './topic';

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

/** Where the words that were written leave room for more. */
const FOR_EVERYBODY: TopicId[] = ['price', 'sickNote', 'support'];

/** The app shows six buttons without a list, and the last one ends the visit. */
const MOST_OFFERED = 5;

export const GOODBYE = 'goodbye';

/** For the buttons below her words: what may fit the words that were just written, or else what she hasn’t answered yet. */
export function offeredIn(chat: Chat): TopicId[] {
  const words = writtenTo(chat);
  const matter = matterOf(chat);
  const { condition } = askedIn(chat);
  const isKnown = matter === 'illness' && !isInDoubt(matter, condition);
  const hasPrescriptions = prescribedIn(chat).length > 0;
  const usual =
    matter === 'illness' && !isKnown
      ? OFFERED_IN_DOUBT
      : matter === 'refill' && !hasPrescriptions
        ? OFFERED_ON_REFUSAL
        : OFFERED[matter].filter((id) => id !== 'contagion' || isContagious(condition));
  if (!words.length) return usual.filter((id) => !chat.talk?.answered.includes(id)).slice(0, MOST_OFFERED);
  const others = idsOf({
    ...specialistTopics,
    ...practicalTopics,
    ...(isKnown && { ...illnessTopics, ...medicineTopics }),
    ...(hasPrescriptions ? refillTopics : { sideEffects: refillTopics.sideEffects }),
  });
  const fitting = fittingTopics(chat, [...new Set([...usual, ...others])], words).slice(0, MOST_OFFERED - 1);
  return [...new Set([...fitting, 'warnings' as const, ...FOR_EVERYBODY])].slice(0, MOST_OFFERED);
}

/** What the care team's own menu promises: bills, insurance, prescriptions and tests. */
export const CARE_TEAM_TOPICS: TopicId[] = ['payment', 'insurance', 'renewal', 'results', 'pharmacy'];

export const questionOn = (chat: Chat, id: TopicId) => questionOf(topics[id], chat);

/** Words find buttons, and nothing else. */
function fittingTopics(chat: Chat, ids: TopicId[], words: string[]): TopicId[] {
  const entries = ids.map((id) => ({ id, name: questionOn(chat, id), alsoKnownAs: topics[id].words }));
  return suggestFor(entries, words.join(' ')).map(({ id }) => id);
}

export function answerOn(chat: Chat, id: TopicId): Said[] {
  const topic: Topic = topics[id];
  const answer = topic.answer(askedIn(chat));
  if (!Array.isArray(answer)) return put(answer, chat);
  chat.talk = { ...chat.talk, answered: [...(chat.talk?.answered ?? []), id] };
  return [advice(answer.join('\n\n'))];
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

/**
 * Whether a prescription, or a medicine that she has named already, only waits for the question before it. What was renewed
 * waits, too, once something was written since.
 */
export function waitsForCheck(chat: Chat): boolean {
  const asked = askedIn(chat);
  if (chat.renewal) {
    const isDoubted = !chat.talk?.medicineCheck && prescribedIn(chat).some((renewed) => !goesOnTaking(asked, renewed));
    return isDoubted || chat.renewal === 'to_talk_over';
  }
  if (!owesMedicineCheck(asked)) return false;
  return chat.talk?.answered.includes('medicine') || (prescribedFor(asked) !== undefined && !isKept(asked));
}

/** Whether she can do no more for this patient than say who can. */
export function onlyRefers(chat: Chat): boolean {
  const matter = matterOf(chat);
  return matter === 'illness' ? isForOthers(askedIn(chat)) : matter === 'request';
}

/** What can’t be told or treated from here: an illness without a course, or one whose medicine this patient can’t have. */
export function isForOthers(asked: Asked): boolean {
  const { condition } = asked;
  if (!condition || !profileOf(condition).course || profileOf(condition).isUrgent) return true;
  const prescribed = prescribedFor(asked);
  return prescribed !== undefined && !prescribed.dose && !owesMedicineCheck(asked) && !isKept(asked);
}

function isKept(asked: Asked): boolean {
  const former = formerPrescriptionOf(asked);
  return former !== undefined && goesOnTaking(asked, former);
}
