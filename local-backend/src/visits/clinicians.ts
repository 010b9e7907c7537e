import type { Practitioner } from '#/wire/src/visits';

export interface Clinician {
  id: string;
  name: string;
  picture: string;
  languages: string[];
  /** The member's own. */
  isPrimary: boolean;
}

export const clinicians: [Clinician, ...Clinician[]] = [
  { id: 'patel', name: 'Dr. Nina Patel', picture: '/assets/people/np.svg', languages: ['en-US'], isPrimary: true },
  {
    id: 'morales',
    name: 'Dr. Luis Morales',
    picture: '/assets/people/lm.svg',
    languages: ['en-US', 'es-US'],
    isPrimary: false,
  },
  { id: 'chen', name: 'Dr. Amy Chen', picture: '/assets/people/ac.svg', languages: ['en-US'], isPrimary: false },
];

export function toPractitioner({ id, name, picture, languages }: Clinician): Practitioner {
  return {
    resourceType: 'Practitioner',
    id,
    name: [{ text: name }],
    photo: [{ url: picture }],
    communication: [{ coding: languages.map((code) => ({ code })) }],
  };
}
