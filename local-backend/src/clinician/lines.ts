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

export const WHO_CHOOSES =
  'Which medicine is right, and how much of it, has to be chosen in person. A walk-in clinic can do that today, or your regular doctor’s office. A pharmacist can tell what goes with other medicines, and the poison line what to do after too much: 1-800-222-1222.';

export const KIND_REPLY = 'I’m glad to help.';

/** In place of questions that are for adults. */
export const IN_OWN_WORDS = 'Please tell me in your own words how you have been.';

export const PHOTO_REPLY =
  'Thank you, the photo came through well. I can’t judge it automatically: show it to whoever looks at it in person.';

export const SUPPORT_REPLY = 'Thank you. I’ve passed your message on, and a clinician will answer you here.';

export const COME_TO_TALK =
  'A clinician has your message. To talk it over, press “Chat now”: you read the price before you pay.';

export const CARE_TEAM = {
  prescription:
    'A clinician renews prescriptions. Search for “refill” in the app and choose the medication: they look at it within a day.',
  test: 'Your clinician writes to you in the visit’s chat as soon as the laboratory has sent the result.',
  noTest: 'No test has been ordered for you here so far.',
  paid: (amount: string, card: string) => `Your last payment was ${amount}, with ${card}.`,
  insurance:
    'Your insurer can tell you what it covers. The number is on your insurance card. If you have a new insurance, show us its card when you register for your next visit.',
  unpaid: 'You haven’t paid anything with us so far.',
};

export const RATING_QUESTION = 'How was your visit?';

export const RATING_THANKS = 'Thank you for telling us.';
