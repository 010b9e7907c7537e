import type { Doctor } from '#/wire/src/chat';

// What the people of the doctor service say. All of it is made up for showing the app.

export const CLINICIAN: Doctor = {
  firstname: 'Nina',
  lastname: 'Patel',
  title: 'Dr. Nina Patel',
  pic: '/assets/people/np.svg',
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

export const SUPPORT_REPLY = 'Thank you. I’ve passed your message on, and a clinician will answer you here.';

export const CARE_TEAM_REPLY = 'Thank you for your message. We’re looking into it and will get back to you today.';

export const RATING_QUESTION = 'How was your visit?';

export const RATING_THANKS = 'Thank you for telling us.';
