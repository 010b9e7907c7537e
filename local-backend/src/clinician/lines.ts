import type { Line } from '../chats/wording';

// What the people of the doctor service say. All of it is made up for showing the app.

/** What differs for the parent of a patient, side by side. */
export const script = {
  greeting: {
    adult: 'Hello {{parent}}, I’m {{clinician}}. I’ve read your answers.',
    child: 'Hello {{parent}}, I’m {{clinician}}. I’ve read your answers about {{name}}.',
  },
  goodbye: {
    adult: 'Then I’ll write into your care plan how to go on. Take care of yourself.',
    child: 'Then I’ll write into {{name}}’s care plan how to go on. Take care, both of you.',
  },
  exactDose: {
    adult: 'Do you take exactly this now?',
    child: 'Does {{name}} take exactly this now?',
  },
  otherPrescriber: {
    adult:
      'I can’t renew {{medications}} from here, but your regular doctor can. Please call them today, and ask how to go on until you have it.',
    child:
      'I can’t renew {{medications}} from here, but {{name}}’s pediatrician can. Please call them today, and ask how to go on until you have it.',
  },
  resultsHaveCome: { adult: 'Your test results have come.', child: '{{name}}’s test results have come.' },
  /** In place of questions that are for adults. */
  inOwnWords: {
    adult: 'Please tell me in your own words how you have been.',
    child: 'Please tell me in your own words how {{name}} has been.',
  },
  wherePickUp: {
    adult: 'Where would you like to pick up your medication?',
    child: 'Where would you like to pick up {{name}}’s medication?',
  },
  measure: {
    adult: 'Please sit quietly for five minutes, then measure your blood pressure.',
    child: 'Please let {{name}} sit quietly for five minutes, then measure the blood pressure.',
  },
  lowPressure: {
    adult: 'Thank you, I have {{readings}}. That is on the low side. Do you feel dizzy or faint?',
    child: 'Thank you, I have {{readings}}. That is on the low side. Does {{name}} feel dizzy or faint?',
  },
  takenBack: {
    adult:
      'I’ve taken back your prescription for {{medicines}}: it may not go with {{reason}}. Ask a pharmacist or a doctor today, before you take any more of it.',
    child:
      'I’ve taken back {{name}}’s prescription for {{medicines}}: it may not go with {{reason}}. Ask a pharmacist or a doctor today, before the next dose.',
  },
  goOn: {
    adult: 'Then your prescription for {{medicines}} stays as it is.',
    child: 'Then {{name}}’s prescription for {{medicines}} stays as it is.',
  },
} as const satisfies Record<string, Line>;

/** Each has its Spanish. */
export type ScriptSentence = (typeof script)[keyof typeof script]['adult' | 'child'];

export const GREETING_ON_REFILL = 'Hello {{parent}}, I’m {{clinician}}. I’ve read your request.';

/** Whoever has booked a visit may expect a video call. */
export const IN_WRITING = 'I’ll write to you here, without video.';

/** To somebody whom she has seen today. */
export const GREETING_AGAIN = 'Hello again, {{parent}}. What else would you like to know?';

export const prescribedElsewhere = (medications: string, prescriber: string) =>
  `I can’t renew ${medications} from here, but ${prescriber} can. Please call them today, and ask how to go on until you have it.`;

/** The app asks about a pregnancy because the medicine can harm the child. */
export const harmfulInPregnancy = (medication: string) =>
  `${medication} can harm the baby, so I can’t renew it. Please call whoever looks after the pregnancy today: they choose another one. Ask them before you stop it.`;

/** To somebody who isn't doing well with it. */
export const anotherMedicine = (medications: string) =>
  `${medications} may be the wrong medicine then, so I won’t renew it. Please ask a doctor in person today whether to stop it, and what to take instead.`;

export const PLAN_ENDED =
  'I’ve ended your plan for {{medicine}}: it may not go with {{reason}}. Nothing more is charged or sent. Ask a pharmacist or a doctor today, before you take any of it.';

export const PLAN_GOES_ON = 'Thank you. Then nothing is in the way of your treatment.';

export const FAREWELL = 'Take care of yourself. You can write to us again at any time.';

export const SILENCE =
  'I haven’t heard from you for a while, so I’ll end the visit here. You can write to us again at any time.';

export const WHO_CHOOSES =
  'Which medicine is right, and how much of it, has to be chosen in person. A walk-in clinic can do that today, or your regular doctor’s office. A pharmacist can tell what goes with other medicines, and the poison line what to do after too much: 1-800-222-1222.';

export const KIND_REPLY = 'I’m glad to help.';

export const PHOTO_REPLY =
  'Thank you, the photo came through well. I can’t judge it automatically: show it to whoever looks at it in person.';

export const SUPPORT_REPLY = 'Thank you. I’ve passed your message on, and a clinician will answer you here.';

export const COME_TO_TALK =
  'A clinician has your message. To talk it over, press “Chat now”: you read the price before you pay.';

export const CARE_TEAM = {
  prescription:
    'A clinician renews prescriptions. Search for “refill” in the app and choose the medication: they look at it within a day.',
  medicine: 'About a medicine that was prescribed here, write in that visit’s chat, or ask a pharmacist.',
  test: 'Your clinician writes to you in the visit’s chat as soon as the laboratory has sent the result.',
  noTest: 'No test has been ordered for you here so far.',
  paid: (amount: string, card: string) => `Your last payment was ${amount}, with ${card}.`,
  insured: (price: string) =>
    `Your insurance is on file, and a visit here comes to ${price}. What else it covers, your insurer can tell: the number is on your insurance card.`,
  insuredLater: 'You’ve paid for this visit already, so your insurance counts from the next one on.',
  free: 'You pay nothing for visits here. What else your insurance covers, your insurer can tell: the number is on your insurance card.',
  uninsured: (price: string) =>
    `No insurance on file here pays for visits, so a visit costs ${price}. You can add one now.`,
  unpaid: 'You haven’t paid anything with us so far.',
};

export const RATING_QUESTION = 'How was your visit?';

export const RATING_THANKS = 'Thank you for telling us.';
