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

export const greeting = (name: string) =>
  `Hello ${name}, I’m Dr. Patel. I’ve read your answers. What bothers you most right now?`;

export const ANYTHING_ELSE =
  'Thank you for telling me. Is there anything else that worries you, or that you’d like to ask?';

export const ASK_ON = 'Is there anything else that you’d like to ask?';

export const GOODBYE = 'Then I’ll write into your care plan how to go on. Take care of yourself.';

export const SILENCE =
  'I haven’t heard from you for a while, so I’ll end the visit here. You can write to us again at any time.';

const TEST_RESULTS = 'Test results are in your care plan as soon as the laboratory has sent them.';

/** What she can say without knowing more. The first that a question is about counts. */
export const answers: Array<{ about: RegExp; answer: string }> = [
  {
    about:
      /serious|danger|worr(y|ied)|emergency room|\bthe er\b|hospital|\bgrave|peligro|preocup|emergencias|urgencias/i,
    answer:
      'I can’t rule that out from here. If it gets worse quickly, have it looked at in person today. In an emergency, call 911.',
  },
  {
    about:
      /diagnos|what (do|does|could) \w+ (have|be)\b(?! to)|what have i got|what is it\W*$|what(’|')s wrong|qu[eé] ((tengo|tiene)\b(?! que)|puede ser\b)/i,
    answer: 'If I can tell what it is, it stands in your care plan after this visit.',
  },
  { about: /\b(tests?|results?|labs?|an[aá]lisis|resultados?)\b/i, answer: TEST_RESULTS },
  {
    about: /(need|get|give|take|prescribe|help|necesit|recet|ayuda|dar|tomar?).* antibi[oó]tic/i,
    answer:
      'Antibiotics help against bacteria only, and most colds, coughs and sore throats come from viruses. If you need one, it stands in your care plan after this visit.',
  },
  {
    about: /contagious|infect others|catch it|pass it on|contagi/i,
    answer: 'It may be, as long as we don’t know what it is. Wash your hands often, and share no cups or towels.',
  },
  {
    about: /prescri|medicine|medication|\bpills?\b|receta|medicamento|medicina/i,
    answer:
      'Whatever I prescribe stands in your care plan after this visit. Your pharmacist can tell you more about it.',
  },
  {
    about: /how long|when (will|can)|get better|cu[aá]nto (tiempo|dura)|cu[aá]ndo/i,
    answer: 'That differs from person to person. If it isn’t better in three days, or gets worse, write to us again.',
  },
];

export const UNKNOWN_ANSWER =
  'I can’t answer that well from here. Your pharmacist can help you today, or your regular doctor at your next visit.';

/** In place of questions that are for adults. */
export const IN_OWN_WORDS = 'Please tell me in your own words how you have been.';

export const PHOTO_REPLY = 'Thank you, the photo came through well. Has it changed since you first noticed it?';

export const SUPPORT_REPLY = 'Thank you. I’ve passed your message on, and a clinician will answer you here.';

export const CARE_TEAM = {
  prescription:
    'A clinician renews prescriptions. Search for “refill” in the app and choose the medication: they look at it within a day.',
  test: TEST_RESULTS,
  paid: (amount: string, card: string) => `Your last payment was ${amount}, with ${card}.`,
  insurance: 'Your insurer can tell you what it covers. The number is on your insurance card.',
  unpaid: 'You haven’t paid anything with us so far.',
  other: 'I can’t answer that myself, but a clinician can. You can start a visit from the home tab at any time.',
};

export const RATING_QUESTION = 'How was your visit?';

export const RATING_THANKS = 'Thank you for telling us.';
