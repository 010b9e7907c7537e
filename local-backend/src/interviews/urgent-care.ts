import { findReasons } from '../catalogue/find-reasons';
import { reasonsForCare } from '../catalogue/reasons-for-care';
import { tellingWords } from '../catalogue/search';
import { inSpanish } from '../spanish/in-spanish';
import { general } from './complaints/general';
import { COMPLAINT } from './interviewer';
import { ownWords } from './questions/inputs';
import { reasonChoice } from './questions/reason-choice';
import { OTHER_QUESTION } from './requests';
import { type Fact, factValue, type Script, type Step, type Wording } from './script';
import { whoHelps } from './urgent-signs';

const MOST_OFFERED = 4;
const NONE = 'none';

const offered = reasonsForCare
  .filter(({ isUnlisted }) => !isUnlisted)
  .map((reason) => ({ ...reason, alsoKnownAs: `${inSpanish(reason.name)} ${reason.alsoKnownAs ?? ''}` }));

const whichFits = reasonChoice('Which of these fits best?', ({ facts }) => {
  const complaint = factValue(facts, COMPLAINT) ?? '';
  const found = tellingWords(complaint).length ? findReasons(offered, complaint).slice(0, MOST_OFFERED) : [];
  return [
    ...found,
    { code: NONE, name: found.length ? 'None of these' : 'An illness or injury' },
    { code: OTHER_QUESTION, name: 'It’s not about an illness' },
  ];
});

/** Known where the member has told already what is wrong, in a search. */
export const toldInSearch = (words: string): Fact[] => [COMPLAINT, `${COMPLAINT}:${words}`];

const asks = (prompt: Wording): Step[] => [
  { id: COMPLAINT, question: ownWords(prompt), saves: 'topic' },
  whoHelps,
  { id: 'reason', question: whichFits, saves: 'reason' },
];

/** Finds out what is wrong. The interview on the reason that is chosen takes over, and else the general one. */
export const urgentCare: Script = {
  name: 'urgent_care',
  steps: asks({
    adult: 'Hello {{name}}. What’s wrong? Tell me in your own words.',
    child: 'What’s wrong with {{name}}? Tell me in your own words.',
  }),
  goesOnWith(facts) {
    const chosen = factValue(facts, 'reason');
    return chosen === NONE ? general.code : chosen;
  },
};

/** The same for a question: whoever asks about an illness finds out more about it, and all others who can answer. */
export const medicalQuestion: Script = {
  ...urgentCare,
  name: 'medical_question',
  steps: asks({
    adult: 'What would you like to ask, {{name}}?',
    child: 'What would you like to ask about {{name}}?',
  }),
};
