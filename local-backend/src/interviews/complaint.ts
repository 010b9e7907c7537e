import type { ServerCondition } from '#/wire/src/chat';
import { type ConditionCode, conditionNames } from './conditions';
import { membershipOffer, signUpButton } from './offers';
import { buttons, wayOut, whoIsItAbout, yesNo } from './questions/choices';
import { state } from './questions/inputs';
import { type Fact, type Interview, type Said, type Script, type Step, tells, text } from './script';

/** The interview on one complaint. Everything medical in it is made up for showing the app. */
export interface Complaint {
  /** As the search finds it. */
  code: string;
  steps: Step[];
  /** Any one of these ends the interview in the emergency advice. */
  redFlags: Fact[];
  /** How common each is to begin with, and by how much a fact multiplies that. */
  conditions: Partial<Record<ConditionCode, { base: number } & Record<Fact, number>>>;
}

/** Given when the chat doesn't say for whom it is, and the account has more than one member. */
export const PATIENT_UNKNOWN = 'patient_unknown';

const EMERGENCY_ADVICE = '**Please call 911 or go to the nearest emergency room now.** Don’t drive yourself.';

const PEOPLE_AT_FIRST = 2_400_000;

/** Each answer leaves about half of the people who had answered alike so far. */
export function peopleAlike(answers: number): number {
  return Math.max(10, Math.round(PEOPLE_AT_FIRST * 0.55 ** answers));
}

/** The complaint's own questions, between the greeting and the results that all interviews share. */
export function toScript(complaint: Complaint): Script {
  const { code, steps, redFlags } = complaint;
  return {
    name: code,
    steps: [
      { id: 'patient', when: [PATIENT_UNKNOWN], question: whoIsItAbout(), saves: 'patient' },
      {
        id: 'greeting',
        tell: tells({
          adult: 'I’m sorry to hear that, {{name}}. I’ll ask a few questions to see what it may be.',
          child: 'I’m sorry that {{name}} isn’t well. I’ll ask a few questions to see what it may be.',
        }),
      },
      {
        id: 'red_flag',
        whenAny: redFlags,
        tell: tells({
          adult: 'What you describe can be serious, and should be seen at once.',
          child: 'What you describe can be serious. {{name}} should be seen at once.',
        }),
      },
      { id: 'emergency', when: ['red_flag'], question: wayOut(EMERGENCY_ADVICE, 'Back to home', 'go_to_home') },
      ...steps,
      { id: 'results', tell: (interview) => results(complaint, interview) },
      { id: 'offer', question: yesNo('Would you like to talk to a clinician about it?') },
      { id: 'membership', when: ['offer:no'], unless: ['lacks_login'], tell: () => [membershipOffer()] },
      { id: 'account', when: ['offer:no', 'lacks_login'], tell: () => [signUpButton()] },
      {
        id: 'not_now',
        when: ['offer:no'],
        question: buttons('All right. A clinician is here whenever you want one.', { now: 'Talk to a clinician' }),
      },
      { id: 'state', question: state('Which state are you in right now? Clinicians are licensed by state.') },
      { id: 'hand_over', tell: tells('Thank you. I’m passing your answers on to our clinicians.'), handsOver: true },
    ],
  };
}

function results({ conditions }: Complaint, interview: Interview): Said[] {
  const weighed = Object.entries(conditions).map(([id, { base, ...factors }]) => ({
    id,
    weight: Object.entries(factors).reduce((sum, [fact, by]) => (interview.facts.has(fact) ? sum * by : sum), base),
  }));
  const total = weighed.reduce((sum, { weight }) => sum + weight, 0);
  const plm = peopleAlike([...interview.facts].filter((fact) => fact.includes(':')).length);
  const likely: ServerCondition[] = weighed
    .sort((one, other) => other.weight - one.weight)
    .map(({ id, weight }) => ({ id, prob: weight / total, plm: Math.round((plm * weight) / total) }));
  const names: Record<string, string> = conditionNames;
  const first = names[likely[0]?.id ?? ''];
  return [
    { type: 'results', data: { value: likely, plm } },
    text(`People who answered like this most often had: **${first}**. That is not a diagnosis.`, interview),
  ];
}
