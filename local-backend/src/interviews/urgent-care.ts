import type { ServerOption } from '#/wire/src/messages/question';
import { findReasons } from '../catalogue/find-reasons';
import { reasonsForCare } from '../catalogue/reasons-for-care';
import { say } from '../chats/say';
import { inSpanish } from '../spanish/in-spanish';
import { general } from './complaints/general';
import { answer } from './questions/choices';
import { ownWords } from './questions/inputs';
import { factValue, type Interview, type Question, type Script, text } from './script';
import { whoHelps } from './urgent-signs';

const MOST_OFFERED = 4;
const FOUND = 'found';
const NONE = { value: 'none', display: 'None of these' };

const offered = reasonsForCare
  .filter(({ isUnlisted }) => !isUnlisted)
  .map((reason) => ({ ...reason, alsoKnownAs: `${inSpanish(reason.name)} ${reason.alsoKnownAs ?? ''}` }));

const fitting = (words = '') => findReasons(offered, words).slice(0, MOST_OFFERED);

/** A refill has a chat of its own, which is begun on its own page. */
function toOption({ code, name }: { code: string; name: string }): ServerOption {
  if (code !== 'prescription_refill') return { value: code, display: name };
  return { display: name, valueHandler: { type: 'navigation', data: { subtype: 'rx_triage' } } };
}

const optionsFor = ({ facts }: Interview) => [...fitting(factValue(facts, 'complaint')).map(toOption), NONE];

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

const story = ownWords({
  adult: 'Hello {{name}}. What’s wrong? Tell me in your own words.',
  child: 'What’s wrong with {{name}}? Tell me in your own words.',
});

/** Finds out what is wrong. The interview on the reason that is chosen takes over, and else the general one. */
export const urgentCare: Script = {
  name: 'urgent_care',
  steps: [
    {
      id: 'complaint',
      question: {
        ...story,
        read(given, interview) {
          const words = story.read(given, interview);
          return words && [...words, ...(fitting(words[0]).length ? [FOUND] : [])];
        },
      },
      saves: 'topic',
    },
    whoHelps,
    { id: 'reason', when: [`complaint:${FOUND}`], question: whichFits, saves: 'reason' },
  ],
  goesOnWith(facts) {
    const chosen = factValue(facts, 'reason') ?? (facts.has(`complaint:${FOUND}`) ? undefined : NONE.value);
    if (!chosen || !facts.has('help')) return undefined;
    return chosen === NONE.value ? general.code : chosen;
  },
};
