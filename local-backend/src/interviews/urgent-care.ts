import type { ServerOption } from '#/wire/src/messages/question';
import { findReasons } from '../catalogue/find-reasons';
import { reasonsForCare } from '../catalogue/reasons-for-care';
import { say } from '../chats/say';
import { inSpanish } from '../spanish/in-spanish';
import { general } from './complaints/general';
import { answer } from './questions/choices';
import { ownWords } from './questions/inputs';
import { OTHER_QUESTION } from './requests';
import { type Fact, factValue, type Interview, type Question, type Script, text } from './script';
import { whoHelps } from './urgent-signs';

const MOST_OFFERED = 4;
const NONE = 'none';
const NOT_ILL = { value: OTHER_QUESTION, display: 'It’s not about an illness' };

const offered = reasonsForCare
  .filter(({ isUnlisted }) => !isUnlisted)
  .map((reason) => ({ ...reason, alsoKnownAs: `${inSpanish(reason.name)} ${reason.alsoKnownAs ?? ''}` }));

/** A refill has a chat of its own, which is begun on its own page. */
function toOption({ code, name }: { code: string; name: string }): ServerOption {
  if (code !== 'prescription_refill') return { value: code, display: name };
  return { display: name, valueHandler: { type: 'navigation', data: { subtype: 'rx_triage' } } };
}

function optionsFor({ facts }: Interview): ServerOption[] {
  const found = findReasons(offered, factValue(facts, 'complaint')).slice(0, MOST_OFFERED);
  return [
    ...found.map(toOption),
    { value: NONE, display: found.length ? 'None of these' : 'An illness or injury' },
    NOT_ILL,
  ];
}

const whichFits: Question = {
  ask: (interview) => [
    text('Which of these fits best?', interview),
    say({ type: 'question', subtype: 'button', data: { options: optionsFor(interview) } }),
  ],
  read({ data }, interview) {
    const chosen = optionsFor(interview).find(({ value }) => value && value === data?.value);
    return chosen && [String(chosen.value)];
  },
  samples: (interview) =>
    optionsFor(interview).flatMap(({ value, display }) => (value ? answer(value, String(display)) : [])),
};

const COMPLAINT = 'complaint';

/** Known where the member has told already what is wrong, in a search. */
export const toldInSearch = (words: string): Fact[] => [COMPLAINT, `${COMPLAINT}:${words}`];

/** Finds out what is wrong. The interview on the reason that is chosen takes over, and else the general one. */
export const urgentCare: Script = {
  name: 'urgent_care',
  steps: [
    {
      id: COMPLAINT,
      question: ownWords({
        adult: 'Hello {{name}}. What’s wrong? Tell me in your own words.',
        child: 'What’s wrong with {{name}}? Tell me in your own words.',
      }),
      saves: 'topic',
    },
    whoHelps,
    { id: 'reason', question: whichFits, saves: 'reason' },
  ],
  goesOnWith(facts) {
    const chosen = factValue(facts, 'reason');
    return chosen === NONE ? general.code : chosen;
  },
};
