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
  },
  {
    id: 'morales',
    name: 'Dr. Luis Morales',
    picture: '/assets/people/lm.svg',
    languages: ['en-US', 'es-US'],
    isPrimary: false,
    days: [1, 2, 3, 4, 5],
    hours: { from: 9, until: 18 },
  },
  {
    id: 'chen',
    name: 'Dr. Amy Chen',
    picture: '/assets/people/ac.svg',
    languages: ['en-US'],
    isPrimary: false,
    days: [0, 1, 3, 5, 6],
    hours: { from: 11, until: 21 },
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
