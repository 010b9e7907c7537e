import type { ServerOption } from '#/wire/src/messages/question';
import { say } from '../chats/say';
import { WHO_HELPS } from '../safety/dangers';
import { childSteps } from './member-onboarding';
import { answer, wayOut } from './questions/choices';
import { PARTNERS_MEMBER } from './results/results-offers';
import {
  type Asking,
  type Fact,
  factValue,
  type Interview,
  type Patient,
  type Question,
  type Script,
  text,
} from './script';
import { whoHelps } from './urgent-signs';

/** Given unless a child was chosen on the way to the chat. */
export const PATIENT_UNKNOWN = 'patient_unknown';

/** Given for what only the account holder can go on with: their own refill, or the visit that is booked for them. */
export const IS_REFILL = 'is_refill';
export const IS_BOOKED = 'is_booked';

/** What is answered for somebody whom the account doesn't know. */
const UNKNOWN = ['child', 'adult', 'other'];

export function isPatientKnown(facts: ReadonlySet<Fact>): boolean {
  const patient = factValue(facts, 'patient');
  return facts.has('child_dob') || (patient !== undefined && !UNKNOWN.includes(patient));
}

const ASKS = 'Who is this about?';

/** The value is the member's id, unless the account doesn't know them. */
const whose: Question = {
  ask: (interview) => [
    text(ASKS, interview),
    // A large family opens in a popup, which would offer "None of the above", too.
    say({
      type: 'question',
      subtype: 'single-choice',
      data: { options: choices(interview), prompt: { type: 'text', value: ASKS }, show_footer: false },
    }),
  ],
  read({ data }, interview) {
    const ids = [...interview.family.map(({ id }) => id), ...choices(interview).map(({ value }) => value)];
    const chosen = ids.find((id) => id && id === data?.value);
    return chosen ? [String(chosen)] : undefined;
  },
  samples: (interview) =>
    choices(interview).flatMap(({ value, display }) => (value ? answer(value, String(display)) : [])),
};

function choices({ family: [holder, ...children], facts }: Interview): ServerOption[] {
  const me = { value: holder?.id, display: 'Me' };
  if (facts.has(IS_REFILL) || facts.has(IS_BOOKED)) return [me, { value: 'other', display: 'Somebody else' }];
  const display = children.length ? 'Another child' : 'My child';
  return [
    me,
    ...children.map((child) => ({ value: child.id, display: nameAmong(children, child) })),
    // The app adds the child where its identity is checked, and answers with its id.
    facts.has(PARTNERS_MEMBER)
      ? { display, valueHandler: { type: 'pass-through-dialog', data: 'manage_profiles' } }
      : { value: 'child', display },
    { value: 'adult', display: 'Another adult' },
  ];
}

/** Two children of one name are told apart by their age. */
function nameAmong(children: Patient[], { firstName, months }: Patient): string {
  const isShared = children.filter((other) => other.firstName === firstName).length > 1;
  if (!isShared || months === undefined) return firstName;
  return `${firstName}, ${months < 12 ? 'a baby' : Math.floor(months / 12)}`;
}

const forOther = (id: string, when: Fact[], advice: string): Asking => ({
  id,
  when,
  question: wayOut(`${advice}\n\n${WHO_HELPS}`, 'Back to home', 'go_to_home', 'Choose somebody else'),
  asksAgain: 'patient',
});

/** Comes before every interview that somebody else could be in: whoever is chosen, their records decide what is safe. */
export const whoIsItAbout: Script = {
  name: 'who_is_it_about',
  steps: [
    { id: 'patient', question: whose, saves: 'patient' },
    forOther(
      'another_adult',
      ['patient:adult'],
      'Another adult needs an account of their own, because age, illnesses and medicines decide what is safe. You can help them to create it.',
    ),
    forOther(
      'refill_of_other',
      ['patient:other', IS_REFILL],
      'Only your own prescriptions can be renewed here. For anybody else, please call the pharmacy, or whoever prescribed it. **If they can’t do without it and it has run out, call today.**',
    ),
    forOther(
      'visit_of_other',
      ['patient:other', IS_BOOKED],
      'This visit is booked for you. For a child, please book one from the child’s profile. Another adult needs an account of their own.',
    ),
    { ...whoHelps, when: ['patient:child'] },
    ...childSteps.map((step) => ({ ...step, when: ['patient:child'] })),
  ],
};
