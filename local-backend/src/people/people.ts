import type { Gender, GuardianType } from '#/wire/src/users';
import { yearsSince } from './members';

/** Every one-time code, whoever asks for it. */
export const ONE_TIME_CODE = '123456';

/** Versions that the app is told to ask for. */
export const TERMS_VERSION = '7';
export const PRIVACY_PRACTICES_VERSION = '3';

/** A number that can't take text messages: attaching it is refused. */
export const LAND_LINE = '+16175550190';

export interface Child {
  id: string;
  firstName: string;
  lastName: string;
  dob: string;
  gender: Gender;
  guardian: GuardianType;
}

export interface Person {
  id: string;
  /** What a seeded person is there to show, for the list of logins. */
  about?: string;
  firstName: string;
  lastName: string;
  /** "YYYY-MM-DD" */
  dob?: string;
  gender?: Gender;
  phone?: string;
  email?: string;
  password?: string;
  locale: string;
  acceptedTerms: string;
  children: Child[];
}

/** Seeded children don't grow up: what is asked of them, and who may see it, depends on their age. */
function bornBefore(years: number, birthday: string, now = new Date()): string {
  const thisYear = now.getFullYear();
  return `${thisYear - years + yearsSince(`${thisYear}-${birthday}`, now)}-${birthday}`;
}

/** Who can log in after a start or a reset. Phones and e-mail addresses get `ONE_TIME_CODE`. */
export const people: Person[] = [
  {
    id: 'ana',
    about: 'Has a family, and a chat in every state.',
    firstName: 'Ana',
    lastName: 'Rivera',
    dob: '1987-03-04',
    gender: 'female',
    phone: '+16175550111',
    email: 'ana@example.com',
    locale: 'en-US',
    acceptedTerms: TERMS_VERSION,
    children: [
      {
        id: 'leo',
        firstName: 'Leo',
        lastName: 'Rivera',
        dob: bornBefore(7, '05-20'),
        gender: 'male',
        guardian: 'parent',
      },
      {
        id: 'maya',
        firstName: 'Maya',
        lastName: 'Rivera',
        dob: bornBefore(15, '09-02'),
        gender: 'female',
        guardian: 'parent',
      },
    ],
  },
  {
    id: 'ben',
    about: 'Logs in with a password.',
    firstName: 'Ben',
    lastName: 'Okafor',
    dob: '1979-11-23',
    gender: 'male',
    phone: '+16175550112',
    email: 'ben@example.com',
    password: 'blue-kettle-42',
    locale: 'en-US',
    acceptedTerms: TERMS_VERSION,
    children: [],
  },
  {
    id: 'chloe',
    about: 'Never gave a birth date, so the app asks for it.',
    firstName: 'Chloe',
    lastName: 'Martin',
    gender: 'female',
    phone: '+16175550113',
    email: 'chloe@example.com',
    locale: 'en-US',
    acceptedTerms: TERMS_VERSION,
    children: [],
  },
  {
    id: 'diego',
    about: 'Reads Spanish, and has new terms to accept.',
    firstName: 'Diego',
    lastName: 'Soto',
    dob: '1994-07-15',
    gender: 'male',
    phone: '+16175550114',
    email: 'diego@example.com',
    password: 'green-ladder-17',
    locale: 'es-US',
    acceptedTerms: '5',
    children: [],
  },
  {
    id: 'omar',
    about: 'Is healthy, and has a card to pay with.',
    firstName: 'Omar',
    lastName: 'Haddad',
    dob: '1985-01-30',
    gender: 'male',
    phone: '+16175550115',
    email: 'omar@example.com',
    locale: 'en-US',
    acceptedTerms: TERMS_VERSION,
    children: [],
  },
];
