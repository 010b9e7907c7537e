import { reasonsForCare } from '../catalogue/reasons-for-care';
import { searchStory } from '../catalogue/search';
import { patientStep } from './complaint';
import { complaints } from './complaints';
import { general } from './complaints/general';
import { ownWords } from './questions/inputs';
import type { Script } from './script';

const MENTAL_HEALTH = 'mental_health';

/** Which interview the member's own words call for. */
function interviewOn(words: string): string {
  const codes = searchStory(reasonsForCare, words).map(({ code }) =>
    code === 'anxiety' || code === 'depression' ? MENTAL_HEALTH : code,
  );
  const known = [MENTAL_HEALTH, ...complaints.map(({ code }) => code)];
  return codes.find((code) => known.includes(code)) ?? general.code;
}

/** Finds out who is ill and what is wrong. The interview on that complaint takes over. */
export const urgentCare: Script = {
  name: 'urgent_care',
  goesOnWith: 'complaint',
  steps: [
    patientStep,
    {
      id: 'complaint',
      question: ownWords(
        {
          adult: 'Hello {{name}}. What’s wrong? Tell me in your own words.',
          child: 'What’s wrong with {{name}}? Tell me in your own words.',
        },
        interviewOn,
      ),
      saves: 'topic',
    },
  ],
};
