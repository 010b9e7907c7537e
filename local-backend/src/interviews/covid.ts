import type { ResultsOffer } from '#/wire/src/chat';
import type { TamsicResultValues } from '#/wire/src/messages/results';
import { cares } from '../catalogue/cares';
import { type Said, say } from '../chats/say';
import { COVID_RESULT } from './interviewer';
import { answer, buttons, severalChoices, yesNo } from './questions/choices';
import { plain } from './results/results';
import { type Fact, type Interview, type Question, type Step, tells } from './script';

// The COVID-19 assessment. Everything medical in it is made up for showing the app.

/** Given when the member came from the map of test sites for a referral. */
export const SEEKING_REFERRAL = 'seeking_referral';

export const covidOffer = {
  value: 'clinician',
  display: 'Talk to a clinician',
  source: 'tamsic.transition',
  promo_data: {
    showPromoText: true,
    showPromoButton: true,
    titleString: '**Need a test, or treatment?**',
    subTitleString: 'A clinician tells you whom to call, at no cost.',
    buttonTextString: 'Talk to a clinician',
  },
} satisfies ResultsOffer;

/** The steps' ids are their own, because they may follow another interview in its chat, once one of these facts is known. */
export function covidSteps(beginsWith?: Fact[]): Step[] {
  const greeting = 'Let’s see how likely COVID-19 is, and what to do. It takes about a minute.';
  return [
    { id: 'covid_greeting', whenAny: beginsWith, tell: tells(greeting) },
    ...steps.map((step) => ({ ...step, when: ['covid_greeting', ...(step.when ?? [])] })),
  ];
}

const result: Question = {
  ask: (interview) => [covidResult(interview)],
  read: ({ data }) => (data?.value === covidOffer.value ? [covidOffer.value] : undefined),
  samples: () => [answer(covidOffer.value, covidOffer.display)],
};

const steps: Step[] = [
  {
    id: 'covid_signs',
    question: severalChoices(
      { adult: 'Which of these have you had this week?', child: 'Which of these has {{name}} had this week?' },
      { fever: 'A fever or chills', cough: 'A new cough', smell: 'Loss of taste or smell' },
    ),
  },
  {
    id: 'covid_contact',
    question: buttons(
      {
        adult: 'Have you been near somebody with COVID-19 in the last ten days?',
        child: 'Has {{name}} been near somebody with COVID-19 in the last ten days?',
      },
      { yes: 'Yes', no: 'Not that I know of' },
    ),
  },
  {
    id: 'covid_vulnerable',
    whenAny: ['covid_signs:fever', 'covid_signs:cough', 'covid_signs:smell'],
    question: yesNo({
      adult: 'Are you over 65 or pregnant, or do you have diabetes, a heart or lung disease, or a weak immune system?',
      child: 'Does {{name}} have diabetes, a heart or lung disease, or a weak immune system?',
    }),
  },
  { id: COVID_RESULT, question: result },
];

const [WHOM_TO_CALL] = cares.covid.says;

const EMERGENCY = '**Call 911** if breathing gets hard, the chest hurts, or the lips turn blue.';

const OUTCOMES = {
  emergency: {
    headline: 'Get emergency care now',
    subtitle: 'Very high risk',
    summary: '**Call 911** or go to the nearest emergency room.',
    advice: `**Call 911 or go to the nearest emergency room now.** Don’t drive yourself.

These signs can be serious, whether or not COVID-19 is the cause. Tell the people who help that it may be.`,
  },
  high: {
    headline: 'Ask for treatment today',
    subtitle: 'High risk',
    summary: 'It may be COVID-19, and **early treatment** can keep it mild.',
    advice: `The symptoms fit COVID-19, and there is a higher risk of it becoming severe.

**What to do today**

${WHOM_TO_CALL}

Otherwise stay home, and away from others.

${EMERGENCY}`,
  },
  medium: {
    headline: 'Take a test, and stay home',
    subtitle: 'Medium risk',
    summary: 'It may be COVID-19. Most people get well **at home**.',
    advice: `The answers fit COVID-19, or a contact that can lead to it. Most people get well at home.

**What to do now**

- Take a test today. If it is negative, take another in two days.
- Stay away from others until you know.
- Rest, and drink plenty.

${WHOM_TO_CALL}

${EMERGENCY}`,
  },
  low: {
    headline: 'COVID-19 is unlikely',
    subtitle: 'Low risk',
    summary: 'There are no typical symptoms, and no known contact.',
    advice: `Nothing in the answers points to COVID-19, so a test is not needed now.

Take this assessment again if a fever or a cough begins, or if taste or smell fades.

${EMERGENCY}`,
  },
};

const REFERRAL = '**About your referral:** your regular doctor’s office writes it. Many pharmacies test without one.';

export function covidResult({ facts }: Interview, risk = riskOf(facts)): Said {
  const { headline, subtitle, summary, advice } = OUTCOMES[risk];
  const namesReferral = facts.has(SEEKING_REFERRAL) && risk !== 'emergency';
  const value: TamsicResultValues = {
    risk,
    title: plain('Your COVID-19 result'),
    card_title: plain(headline),
    subtitle: plain(subtitle),
    short_description: plain(summary),
    long_description: plain([`### ${headline}`, advice, ...(namesReferral ? [REFERRAL] : [])].join('\n\n')),
  };
  return say({ type: 'tamsic_result', data: { value } });
}

function riskOf(facts: ReadonlySet<Fact>): keyof typeof OUTCOMES {
  const hasSigns = [...facts].some((fact) => fact.startsWith('covid_signs:'));
  if (facts.has('covid_vulnerable:yes') || (hasSigns && facts.has('infant'))) return 'high';
  return hasSigns || facts.has('covid_contact:yes') ? 'medium' : 'low';
}
