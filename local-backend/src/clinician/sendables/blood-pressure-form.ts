import type { AnsweredReading, BloodPressureData } from '#/wire/src/messages/blood-pressure';
import { BodyPositions, BodySites } from '#/wire/src/profile';
import { say } from '../../chats/say';
import { type Sendable, words } from '../sendable';

const options: BloodPressureData['options'] = {
  bodyPosition: { enum: Object.values(BodyPositions).map((id) => ({ id })) },
  bodySite: { enum: Object.values(BodySites).map((id) => ({ id })) },
};

export const bloodPressureForm: Sendable = {
  name: 'blood-pressure',
  label: 'Ask for blood-pressure readings',
  askedFor: /\b(blood pressure|pulse)\b/i,
  say: ({ memberId, caseId }) => [
    words('Please sit quietly for five minutes, then measure your blood pressure.'),
    say({ type: 'blood_pressure', data: { memberId, chiefCaseId: caseId, isV2: true, options } }),
  ],
  hear(_chat, { data }) {
    const readings: AnsweredReading[] = Array.isArray(data?.measurements) ? data.measurements : [];
    return [words(comment(readings))];
  },
};

/** The highest numbers decide. */
function comment(readings: AnsweredReading[]): string {
  const pressures = readings.filter(({ systolic, diastolic }) => systolic && diastolic);
  if (readings.length === 0) return 'No problem. Tell me when you have a cuff at hand.';
  if (pressures.length === 0) return 'Thank you. To judge it I need both numbers, the upper and the lower one.';
  const reaches = (upper: number, lower: number) =>
    pressures.some(({ systolic = 0, diastolic = 0 }) => systolic >= upper || diastolic >= lower);
  const thanks = `Thank you, I have ${pressures.map(({ systolic, diastolic }) => `${systolic}/${diastolic}`).join(' and ')}.`;
  if (reaches(180, 120)) {
    return `${thanks} That is very high. With chest pain, shortness of breath, weakness or trouble speaking, call 911 now. Otherwise measure again in five minutes.`;
  }
  if (reaches(130, 80)) return `${thanks} That is above the goal. Please measure every morning for a week.`;
  if (pressures.some(({ systolic = 0, diastolic = 0 }) => systolic < 90 || diastolic < 60)) {
    return `${thanks} That is on the low side. Do you feel dizzy or faint?`;
  }
  return `${thanks} That gives me no cause for concern.`;
}
