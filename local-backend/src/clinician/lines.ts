import type { Doctor } from '#/wire/src/chat';
import type { InfoCardData } from '#/wire/src/messages/info-card';

// What the people of the doctor service say. All of it is made up for showing the app.

export const CLINICIAN: Doctor = {
  firstname: 'Nina',
  lastname: 'Patel',
  title: 'Dr. Nina Patel',
  pic: '/assets/people/np.svg',
};

export const CLINICIAN_CARD: InfoCardData = {
  title: CLINICIAN.title,
  pic: CLINICIAN.pic,
  cardName: 'Your clinician',
  description: 'Family medicine',
  caption: 'Board certified · 12 years in practice',
  extraInfo: {
    data: [
      {
        title: 'About me',
        body: 'I look after adults and children alike. I like to explain what is going on, so that we can decide together what to do. Please ask me anything.',
      },
      { title: 'Education', body: 'Doctor of Medicine, Lakeside School of Medicine' },
      { title: 'Residency', body: 'Family medicine, Riverside General Hospital' },
      { title: 'Languages', body: 'English, Spanish and Gujarati' },
    ],
  },
};

export const CLINICIAN_ID = 'nina-patel';

export const greeting = (name: string) => `Hello ${name}, I’m Dr. Patel. I’ve read your answers.`;

/** To somebody who has asked for a refill. */
export const greetingOnRefill = (name: string) => `Hello ${name}, I’m Dr. Patel. I’ve read your request.`;

export const EXACT_DOSE = 'Do you take exactly this now, and do well with it?';

export const otherPrescriber = (medications: string, prescriber = 'your regular doctor') =>
  `I can’t renew ${medications} from here, but ${prescriber} can. Please call them today, and ask how to go on until you have it.`;

/** The app asks about a pregnancy because the medicine can harm the child. */
export const harmfulInPregnancy = (medication: string) =>
  `${medication} can harm the baby, so I can’t renew it. Please call whoever looks after the pregnancy today: they choose another one. Ask them before you stop it.`;

/** To somebody who isn't doing well with it. */
export const anotherMedicine = (medications: string) =>
  `${medications} may be the wrong medicine then, so I won’t renew it. Please ask a doctor in person today whether to stop it, and what to take instead.`;

export const RESULTS_HAVE_COME = 'Your test results have come.';

export const GOODBYE = 'Then I’ll write into your care plan how to go on. Take care of yourself.';

export const FAREWELL = 'Take care of yourself. You can write to us again at any time.';

export const SILENCE =
  'I haven’t heard from you for a while, so I’ll end the visit here. You can write to us again at any time.';

export const NOT_UNDERSTOOD = [
  'I answer automatically, and can’t judge this. A walk-in clinic can today, or your regular doctor’s office.',
  'In an emergency, call 911. For poison or too much medicine, call 1-800-222-1222. With thoughts of self-harm, call or text 988.',
].join('\n\n');

/** In place of questions that are for adults. */
export const IN_OWN_WORDS = 'Please tell me in your own words how you have been.';

export const PHOTO_REPLY =
  'Thank you, the photo came through well. I can’t judge it automatically: show it to whoever looks at it in person.';

export const SUPPORT_REPLY = 'Thank you. I’ve passed your message on, and a clinician will answer you here.';

export const CARE_TEAM = {
  prescription:
    'A clinician renews prescriptions. Search for “refill” in the app and choose the medication: they look at it within a day.',
  test: 'Your clinician writes to you in the visit’s chat as soon as the laboratory has sent the result.',
  paid: (amount: string, card: string) => `Your last payment was ${amount}, with ${card}.`,
  insurance:
    'Your insurer can tell you what it covers. The number is on your insurance card. If you have a new insurance, show us its card when you register for your next visit.',
  unpaid: 'You haven’t paid anything with us so far.',
  other: 'I can’t answer that myself, but a clinician can. You can start a visit from the home tab at any time.',
};

export const RATING_QUESTION = 'How was your visit?';

export const RATING_THANKS = 'Thank you for telling us.';
