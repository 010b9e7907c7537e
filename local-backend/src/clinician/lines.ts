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

/** One in reply to each of the member's messages. After the last the clinician ends the visit. */
export const replies = [
  'Thank you, that helps. Have you taken anything for it so far?',
  'I see. Are you allergic to any medication?',
  'Good to know. I don’t see a sign of anything dangerous. Rest, drink plenty, and write to us again if it isn’t better in three days. Get well soon!',
];

export const PHOTO_REPLY = 'Thank you, the photo came through well. Has it changed since you first noticed it?';

export const SUPPORT_REPLY = 'Thank you. I’ve passed your message on, and a clinician will answer you here.';

export const CARE_TEAM_REPLY = 'Thank you for your message. We’re looking into it and will get back to you today.';

export const RATING_QUESTION = 'How was your visit?';

export const RATING_THANKS = 'Thank you for telling us.';
