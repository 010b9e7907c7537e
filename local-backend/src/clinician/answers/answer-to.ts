/*
 * Answers a typed question by testing it, in plain letters, against lists of topics, where the
 * first match wins. Practical topics go first, then an urgent condition cuts off everything else,
 * and only then come the topics of health.
 */
import { diagnosisOf } from '../../care-plan/write-care-plan';
import type { Chat } from '../../chats/chat';
import { accountById } from '../../people/accounts';
import { patientIn } from '../../prescribing/patient-in-chat';
import { inPlainLetters } from '../../safety/dangers';
import { isAboutChild } from '../about-child';
import { contagion, emergencyRoom, illnessTopics } from './illness';
import { anythingTaken, careTaken, medicineTopics } from './medicines';
import { moodTopics } from './mood';
import { practicalTopics } from './practical';
import { type Asked, fits, profileOf } from './topic';

/**
 * Only chats with one of these subjects are tested against the mood topics.
 */
const MOOD = ['behavioral_health', 'mental_health', 'anxiety', 'depression'];

const SEEN_TODAY =
  'That has to be looked at in person today. Please go to an emergency room, and don’t wait until this visit is over.';

/** Nothing where she has no good answer. */
export function answerTo(chat: Chat, question: string): string[] | undefined {
  const asked: Asked = { chat, condition: diagnosisOf(chat), patient: patientIn(chat), child: childIn(chat) };
  const plain = inPlainLetters(question);
  const isAsked = ({ about }: { about: RegExp }) => about.test(plain);
  const practical = practicalTopics.find(isAsked);
  // In an urgent case a practical question still gets its answer. Anything else gets these two
  // sentences, even where no topic would match.
  if (!practical && asked.condition && profileOf(asked.condition).isUrgent) return [fits(asked.condition), SEEN_TODAY];
  const ofHealth = [
    ...careTaken,
    ...(MOOD.includes(chat.subject) ? moodTopics : []),
    contagion,
    emergencyRoom,
    ...medicineTopics,
    ...illnessTopics,
    anythingTaken,
  ];
  // The order of the list decides when several topics match, so anythingTaken gets only what all
  // the others let through.
  const { answer } = practical ?? ofHealth.find(isAsked) ?? {};
  if (!answer) return undefined;
  return typeof answer === 'function' ? answer(asked) : [answer];
}

function childIn(chat: Chat): string | undefined {
  if (!isAboutChild(chat)) return undefined;
  return accountById(chat.ownerId)?.members.find(({ id }) => id === chat.memberId)?.first_name;
}
