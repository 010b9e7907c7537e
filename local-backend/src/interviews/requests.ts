import { type CareId, careByReason } from '../catalogue/cares';
import { invitation } from './complaint';
import { promise } from './promise';
import { type Script, type Step, tells } from './script';
import { emergencyStep, urgentStep } from './urgent-signs';

/** For whoever has written of something else than an illness. */
export const OTHER_QUESTION = 'other_question';

/** For a long-term condition that has no entry in the catalogue. */
export const OTHER_CONDITION = 'other_condition';

/**
 * What people come for without anything to find out. They hear at once what is done here about it, and who does the rest.
 * Some of these reasons have an interview of their own, which takes the place of this one.
 */
export const requests: Script[] = Object.entries(careByReason).flatMap(([name, care]) =>
  care ? toScript(name, care) : [],
);

function toScript(name: string, care: CareId): Script {
  // Whoever lives with a condition may come because it has become worse.
  const first: Step[] = care === 'chronic' ? [emergencyStep(), urgentStep] : [];
  return {
    name,
    steps: [
      ...first,
      { id: 'not_now', question: invitation(() => promise(care)) },
      { id: 'hand_over', tell: tells('Thank you. I’m passing that on to our clinicians.'), handsOver: true },
    ],
  };
}
