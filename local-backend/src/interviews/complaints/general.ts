import type { Complaint } from '../complaint';
import { buttons, yesNo } from '../questions/choices';
import { date, freeText } from '../questions/inputs';

/** For whatever has no questions of its own. */
export const general: Complaint = {
  code: 'general',
  steps: [
    {
      id: 'since',
      question: buttons('How long has this been going on?', {
        today: 'Since today',
        days: 'For a few days',
        weeks: 'For weeks or longer',
      }),
    },
    { id: 'first_day', when: ['since:weeks'], question: date('On about which day did it begin?') },
    {
      id: 'alarm',
      question: yesNo({
        adult: 'Do you have chest pain, trouble breathing, or have you fainted?',
        child: 'Does {{name}} have trouble breathing, or seem hard to wake?',
      }),
    },
    {
      id: 'fever',
      unless: ['fever:yes'],
      question: yesNo({ adult: 'Do you have a fever?', child: 'Does {{name}} have a fever?' }),
    },
    { id: 'sleep', when: ['adult'], question: yesNo('Have you been sleeping badly?') },
    { id: 'more', question: freeText('Tell me more about it, in your own words.') },
  ],
  redFlags: ['alarm:yes'],
  conditions: {
    viral_infection: { base: 3, 'fever:yes': 4, 'since:weeks': 0.2 },
    stress: { base: 2, 'since:weeks': 2, child: 0.3 },
    lack_of_sleep: { base: 1, 'sleep:yes': 6 },
  },
};
