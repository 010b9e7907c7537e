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
