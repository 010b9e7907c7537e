import { CtaTypes } from '#/wire/src/chat';
import { careIfUnfound } from '../catalogue/cares';
import type { ConditionCode } from './conditions';
import { covidSteps } from './covid';
import { COVID_RESULT, canBeDue, NEWBORN_FEVER } from './interviewer';
import { membershipOffer, signUpButton } from './offers';
import { promise } from './promise';
import { buttons } from './questions/choices';
import { state } from './questions/inputs';
import { ONLY_REFERS, PREPARES_VISIT, visitTime } from './questions/visit-time';
import { results } from './results/results';
import { type Fact, type Question, type Script, type Step, tells, type Wording } from './script';
import { emergencyStep, urgentStep } from './urgent-signs';

/** The interview on one complaint. Everything medical in it is made up for showing the app. */
export interface Complaint {
  /** As the search finds it. */
  code: string;
  steps: Step[];
  /** Any one of these ends the interview in the emergency advice. */
  redFlags: Fact[];
  /**
   * How common each is to begin with, and by how much a fact multiplies that. Without any there are no results: a clinician
   * finds out what it is.
   */
  conditions: Partial<Record<ConditionCode, { base: number } & Record<Fact, number>>>;
  /** Only the patient can tell of it. For a baby there are no results, and a clinician finds out what it is. */
  isTold?: true;
  /** With any of these there is nothing to find out. */
  withoutResults?: Fact[];
  /** Listed without a likelihood, where all of their facts are known. */
  worthKnowing?: Partial<Record<ConditionCode, Fact[]>>;
  /** Stands in the report. Results without advice have no report, and are listed in the chat itself. */
  advice?: Wording;
  /** The report invites to a check for COVID-19. */
  checksForCovid?: true;
  /** A carousel of offers follows the results, in place of the one visit. */
  offersChoice?: true;
}

export const handOverSteps: Step[] = [
  { id: 'state', question: state('Which state are you in right now? Clinicians are licensed by state.') },
  { id: 'visit_time', when: [PREPARES_VISIT], unless: [ONLY_REFERS], question: visitTime() },
  { id: 'hand_over', tell: tells('Thank you. I’m passing your answers on to our clinicians.'), handsOver: true },
];

const COMPARES = {
  adult: 'I’m sorry to hear that, {{name}}. I’ll ask a few questions to see what it may be.',
  child: 'I’m sorry that {{name}} isn’t well. I’ll ask a few questions to see what it may be.',
};

const PREPARES = {
  adult: 'I’m sorry to hear that, {{name}}. I’ll ask a few questions for your clinician.',
  child: 'I’m sorry that {{name}} isn’t well. I’ll ask a few questions for your clinician.',
};

const OFFER = 'A clinician is here whenever you want one.';

/** The complaint's own questions, between the greeting and the results that all interviews share. */
export function toScript(complaint: Complaint): Script {
  const { code, steps, redFlags, isTold } = complaint;
  const found = Object.keys(complaint.conditions).length > 0 ? resultSteps(complaint) : [];
  return {
    name: code,
    steps: [
      {
        id: 'greeting',
        tell: tells(found.length ? { ...COMPARES, ...(isTold && { infant: PREPARES.child }) } : PREPARES),
      },
      {
        id: 'red_flag',
        whenAny: [NEWBORN_FEVER, ...redFlags],
        tell: tells({
          adult: 'What you describe can be serious, and should be seen at once.',
          child: 'What you describe can be serious. {{name}} should be seen at once.',
        }),
      },
      emergencyStep({ signs: ['red_flag'] }),
      urgentStep,
      ...steps,
      ...found,
      {
        id: 'not_now',
        unless: ['results:clinician', COVID_RESULT],
        question: invitation((facts) => (canBeDue(found[0], facts) ? OFFER : promise(careIfUnfound(code)))),
      },
      ...handOverSteps,
    ],
  };
}

/** To a clinician, in words that may depend on what was told. */
export function invitation(wordingFor: (facts: ReadonlySet<Fact>) => Wording): Question {
  const ask = (wording: Wording) => buttons(wording, { now: 'Talk to a clinician' });
  return { ...ask(''), ask: (interview) => ask(wordingFor(interview.facts)).ask(interview) };
}

function resultSteps(complaint: Complaint): Step[] {
  return [
    {
      id: 'results',
      unless: [...(complaint.isTold ? ['infant'] : []), ...(complaint.withoutResults ?? [])],
      question: results(complaint),
    },
    { id: 'membership', when: ['results:membership'], tell: () => [membershipOffer()] },
    { id: 'account', when: ['results:account'], tell: () => [signUpButton()] },
    ...covidSteps(Object.values(CtaTypes).map((type) => `results:${type}`)),
  ];
}
