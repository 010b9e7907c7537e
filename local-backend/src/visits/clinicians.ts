import type { Doctor } from '#/wire/src/chat';
import type { InfoCardData } from '#/wire/src/messages/info-card';
import type { Practitioner, Slot } from '#/wire/src/visits';

export interface Clinician {
  id: string;
  name: string;
  picture: string;
  languages: string[];
  /** The member's own. */
  isPrimary: boolean;
  /** Days of the week, Sunday is 0, and hours by the clinic's clock. */
  days: number[];
  hours: { from: number; until: number };
  yearsInPractice: number;
  school: string;
  residency: string;
}

export const clinicians: [Clinician, ...Clinician[]] = [
  {
    id: 'patel',
    name: 'Dr. Nina Patel',
    picture: '/assets/people/np.svg',
    languages: ['en-US', 'es-US', 'gu-IN'],
    isPrimary: true,
    days: [1, 2, 4, 5],
    hours: { from: 9, until: 16 },
    yearsInPractice: 12,
    school: 'Lakeside School of Medicine',
    residency: 'Riverside General Hospital',
  },
  {
    id: 'morales',
    name: 'Dr. Luis Morales',
    picture: '/assets/people/lm.svg',
    languages: ['en-US', 'es-US'],
    isPrimary: false,
    days: [1, 2, 3, 4, 5],
    hours: { from: 9, until: 18 },
    yearsInPractice: 8,
    school: 'Harbor School of Medicine',
    residency: 'Bay State Hospital',
  },
  {
    id: 'chen',
    name: 'Dr. Amy Chen',
    picture: '/assets/people/ac.svg',
    languages: ['en-US'],
    isPrimary: false,
    days: [0, 1, 3, 5, 6],
    hours: { from: 11, until: 21 },
    yearsInPractice: 15,
    school: 'Hillcrest School of Medicine',
    residency: 'Riverside General Hospital',
  },
];

/** Whose calendar the slot is in. */
export function clinicianOf({ schedule }: Pick<Slot, 'schedule'>): Clinician {
  return clinicians.find(({ id }) => schedule?.reference === `Schedule/${id}`) ?? clinicians[0];
}

export function toPractitioner({ id, name, picture, languages }: Clinician): Practitioner {
  return {
    resourceType: 'Practitioner',
    id,
    name: [{ text: name }],
    photo: [{ url: picture }],
    communication: [{ coding: languages.map((code) => ({ code })) }],
  };
}

/** Without one, whoever sees members that have not booked. */
export function toDoctor({ name, picture }: Clinician = clinicians[0]): Doctor {
  const [, firstname, lastname] = name.split(' ');
  return { firstname, lastname, title: name, pic: picture };
}

/** Introduces whoever has joined a chat. */
export function infoCardOf(clinician: Clinician): InfoCardData {
  const { name, picture, languages, yearsInPractice, school, residency } = clinician;
  const about =
    'I look after adults and children alike. I like to explain what is going on, so that we can decide together what to do. Please ask me anything.';
  return {
    title: name,
    pic: picture,
    cardName: 'Your clinician',
    description: 'Family medicine',
    caption: `Board certified · ${yearsInPractice} years in practice`,
    extraInfo: {
      data: [
        { title: 'About me', body: about },
        { title: 'Education', body: `Doctor of Medicine, ${school}` },
        { title: 'Residency', body: `Family medicine, ${residency}` },
        { title: 'Languages', body: languages.map((code) => LANGUAGES[code] ?? code).join('\n') },
      ],
    },
  };
}

const LANGUAGES: Record<string, string> = { 'en-US': 'English', 'es-US': 'Spanish', 'gu-IN': 'Gujarati' };
