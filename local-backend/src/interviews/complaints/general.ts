import type { Complaint } from '../complaint';
import { buttons, yesNo } from '../questions/choices';
import { date, freeText } from '../questions/inputs';
import { toldDate, toldFever, toldSince, toldStory } from '../told';

/** For whatever has no questions of its own. Nothing can be found from so little: it prepares a clinician. */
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
      told: toldSince({ today: 0, days: 13, weeks: Infinity }),
    },
    { id: 'first_day', when: ['since:weeks'], question: date('On about which day did it begin?'), told: toldDate },
    {
      id: 'fever',
      unless: ['fever:yes'],
      question: yesNo({ adult: 'Do you have a fever?', child: 'Does {{name}} have a fever?' }),
      told: toldFever,
    },
    { id: 'more', question: freeText('Tell me more about it, in your own words.'), told: toldStory },
  ],
  redFlags: [],
  conditions: {},
};
