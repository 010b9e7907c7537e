/*
 * Asks for blood-pressure readings with a form and answers them with one message. The answer's
 * measurements go to comment, which picks that message by the most serious case first. Finding
 * also calls comment, with a reading from the health records, so it has to cope with readings that
 * lack a number.
 */
import type { AnsweredReading, BloodPressureData } from '#/wire/src/messages/blood-pressure';
import { BodyPositions, BodySites } from '#/wire/src/profile';
import type { Chat } from '../../chats/chat';
import { say } from '../../chats/say';
import { isAboutChild, told } from '../../chats/wording';
import { script } from '../lines';
import { type Sendable, words } from '../sendable';

const options: BloodPressureData['options'] = {
  bodyPosition: { enum: Object.values(BodyPositions).map((id) => ({ id })) },
  bodySite: { enum: Object.values(BodySites).map((id) => ({ id })) },
};

export const bloodPressureForm: Sendable = {
  name: 'blood-pressure',
  label: 'Ask for blood-pressure readings',
  say(chat) {
    const { memberId, caseId } = chat;
    return [
      words(told(chat, script.measure)),
      say({ type: 'blood_pressure', data: { memberId, chiefCaseId: caseId, isV2: true, options } }),
    ];
  },
  hear(chat, { data }) {
    // An answer without a list of measurements counts as no readings, which comment takes as
    // having no cuff at hand.
    const readings: AnsweredReading[] = Array.isArray(data?.measurements) ? data.measurements : [];
    return [words(comment(chat, readings))];
  },
};

type Reading = { [Field in 'systolic' | 'diastolic' | 'pulse']?: number | null };

/** The highest numbers decide. What is normal for a child depends on age and height. */
export function comment(chat: Chat, readings: Reading[]): string {
  const isChild = isAboutChild(chat);
  // A reading that lacks one number, or has a zero, drops out here, but its pulse still counts
  // below.
  const pressures = readings.filter(({ systolic, diastolic }) => systolic && diastolic);
  // One number is enough: 135/70 reaches (130, 80) by its upper number alone.
  const reaches = (upper: number, lower: number) =>
    pressures.some(({ systolic, diastolic }) => Number(systolic) >= upper || Number(diastolic) >= lower);
  const listed = pressures.map(({ systolic, diastolic }) => `${systolic}/${diastolic}`).join(' and ');
  const thanks = `Thank you, I have ${listed}.`;
  if (readings.length === 0) return 'No problem. Tell me when you have a cuff at hand.';
  // This comes before the child's case, so that a child's 185/100 also gets the emergency words.
  if (reaches(180, 120)) {
    return `${thanks} That is very high. With chest pain, shortness of breath, weakness or trouble speaking, call 911 now. Otherwise measure again in five minutes.`;
  }
  // Looks at all readings, even those without a pressure. An adult's pulse of 125 is told of but a
  // child's isn't; 45 passes and 44 doesn't, while null or zero is skipped.
  if (readings.some(({ pulse }) => pulse && (pulse > (isChild ? 180 : 120) || pulse < 45))) {
    return 'Thank you. Such a pulse at rest should be looked at today. With chest pain, faintness or trouble breathing, call 911 now.';
  }
  if (pressures.length === 0) return 'Thank you. To judge it I need both numbers, the upper and the lower one.';
  if (isChild)
    return `${thanks} In a child that depends on age and height. Please ask the pediatrician about it today.`;
  if (reaches(130, 80)) return `${thanks} That is above the goal. Please measure every morning for a week.`;
  // Reached only by adults with every pressure below 130/80; 85/70 counts as low by its upper
  // number.
  if (pressures.some(({ systolic, diastolic }) => Number(systolic) < 90 || Number(diastolic) < 60)) {
    return told(chat, script.lowPressure, { readings: listed });
  }
  return `${thanks} That gives me no cause for concern.`;
}
