import { HELP, WHO_HELPS } from '../safety/dangers';
import { DANGER, MAY_BE_PREGNANT } from './interviewer';
import { wayOut, yesNo } from './questions/choices';
import { type Fact, type Interview, type Question, type Step, tells } from './script';

const SELF_HARM = 'Thoughts of suicide or self-harm';
const SWALLOWED = 'Something harmful swallowed, or too much medicine';

const ADULT = [
  'Lasting pain or pressure in the chest, or trouble breathing',
  'A drooping face, a weak arm, or trouble speaking',
  'Fainting, or sudden confusion',
  'Heavy bleeding, or the worst pain ever',
  'Too much medicine, or poison',
  SELF_HARM,
];

const CHILD = [
  'Trouble breathing, or blue lips',
  'Hard to wake, or confused',
  'A fever with a stiff neck',
  'Small spots that stay when you press a glass on them',
  'A seizure, or heavy bleeding',
  SWALLOWED,
];

const INFANT = [
  'Trouble breathing, or blue lips',
  'Hard to wake, limp, or crying without end',
  'Not drinking, or no wet diaper in eight hours',
  'Small spots that stay when you press a glass on them',
  'A seizure',
  SWALLOWED,
];

const PREGNANT = [
  'Bleeding, strong belly pain, or water breaking',
  'A strong headache, flashes before the eyes, or a swollen face or hands',
  'The baby moving less',
];

/** From this age on children are asked about self-harm, in months. */
const SCHOOL_AGE = 8 * 12;

/** What can’t wait, whatever somebody comes for. Every interview that can end in results or advice begins with it. */
export const urgentStep: Step = {
  id: 'urgent',
  question: { ...yesNo(''), ask: (interview) => yesNo(questionFor(interview)).ask(interview) },
};

function questionFor({ facts, patient }: Interview): string {
  const { isChild } = patient;
  // A member who has just said that nobody is in danger may not know all that counts.
  const opening = `${facts.has(DANGER) ? 'To be sure' : 'First'}: is any of this happening${isChild ? ' to {{name}}' : ''} now?`;
  const pregnant = isChild ? 'And if {{name}} is pregnant:' : 'And if you are pregnant:';
  const more = facts.has(MAY_BE_PREGNANT) ? [pregnant, list(PREGNANT)] : [];
  return [opening, list(urgentSignsOf(patient, isChild)), ...more].join('\n\n');
}

/** By age, and in a pregnancy that is known of. */
export function urgentSignsOf(
  { months = SCHOOL_AGE, isPregnant }: { months?: number; isPregnant?: boolean },
  isChild: boolean,
): string[] {
  const ofChild = [
    ...(months < 3 ? ['Any fever'] : []),
    ...(months < 12 ? INFANT : CHILD),
    ...(months < SCHOOL_AGE ? [] : [SELF_HARM]),
  ];
  return [...(isChild ? ofChild : ADULT), ...(isPregnant ? PREGNANT : [])];
}

/** Follows what somebody has typed, whatever it was. */
export const whoHelps: Step = { id: 'help', tell: tells(WHO_HELPS) };

const list = (signs: string[]) => signs.map((sign) => `- ${sign}`).join('\n');

const EMERGENCY_ADVICE = '**Please call 911 or go to the nearest emergency room now.** Don’t drive yourself.';

/** Ends the interview once an urgent sign is known, or one of the interview’s own. */
export function emergencyStep({ signs = [], goOn }: { signs?: Fact[]; goOn?: string } = {}): Step {
  const say = (advice: string): Question => wayOut(advice, 'Back to home', 'go_to_home', goOn);
  return {
    id: 'emergency',
    whenAny: ['urgent:yes', ...signs],
    question: {
      ...say(HELP),
      ask: (interview) => say(interview.facts.has('urgent:yes') ? HELP : EMERGENCY_ADVICE).ask(interview),
    },
  };
}
