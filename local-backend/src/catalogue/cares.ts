import type { Line } from '../chats/wording';

/** What a clinician here does about what somebody comes for. */
interface Care {
  /** Her first words. The interview promises the same, and the care plan keeps them. */
  says?: ReadonlyArray<Line | string>;
  /** Her buttons, in this order: the first four that she hasn’t answered yet. */
  offers: readonly string[];
  /** Stands in every care plan of its kind, asked for or not. */
  advises?: readonly string[];
  /** She can only say who else helps, so nobody pays. */
  onlyRefers?: true;
}

/** Behind "Something else": whatever has no button is for somebody else. */
export const WHO_ANSWERS = {
  adult:
    'About your own health, your regular doctor’s office, a walk-in clinic or a pharmacist can answer. About a bill, your record or your account, support can: choose “Contact support” on the profile tab.',
  child:
    'About {{name}}’s health, the pediatrician’s office, a walk-in clinic or a pharmacist can answer. About a bill, the record or your account, support can: choose “Contact support” on the profile tab.',
} as const satisfies Line;

/** One row for each thing that she does. `careByReason` says which reasons for care lead to it. */
export const cares = {
  /** The interview has found an illness that can be looked after at home, or with a medicine from here. */
  known: {
    says: ['From your answers, this is the most likely cause.'],
    offers: ['helps', 'medicine', 'warnings', 'contagion', 'everydayLife', 'duration'],
    advises: ['helps', 'medicine', 'warnings', 'duration'],
  },
  /** It may well be this, and somebody has to look at it to be sure. */
  unsure: {
    says: [
      'From your answers, this is the most likely cause.',
      'A walk-in clinic can look at it today, or your regular doctor’s office.',
    ],
    offers: ['warnings', 'medicine', 'regularDoctor'],
    advises: ['warnings'],
    onlyRefers: true,
  },
  urgent: {
    says: [
      'That has to be looked at in person today. Please go to an emergency room, and don’t wait until this visit is over.',
    ],
    offers: ['warnings'],
    onlyRefers: true,
  },
  /** It was looked for and not found. */
  unclear: {
    says: [
      'I can’t tell from here what it is.',
      'A walk-in clinic can look at it today, or your regular doctor’s office.',
    ],
    offers: ['warnings', 'medicine', 'regularDoctor'],
    advises: ['warnings'],
    onlyRefers: true,
  },
  /** The questions on the illness are too old to treat anything by them. */
  outdated: {
    says: ['That is what your answers showed then. A few new questions show how it is today.'],
    offers: ['sideEffects', 'warnings'],
    onlyRefers: true,
  },
  refill: { offers: ['pickUp', 'use', 'sideEffects'] },
  /** Where nothing was renewed, there is nothing to pick up. */
  refused_refill: { offers: ['sideEffects'] },
  mood: {
    says: ['It’s good that you ask for help. If it gets too much, **call or text 988** at any hour.'],
    offers: ['whoHelps', 'howSoon', 'meanwhile', 'warnings'],
    advises: ['whoHelps', 'meanwhile'],
    onlyRefers: true,
  },
  check_up: {
    says: [
      {
        adult:
          'Your regular doctor’s office does check-ups. Call them for a time, and ask which tests and vaccines are due.',
        child: '{{name}}’s pediatrician does check-ups. Call them for a time, and ask which vaccines are due.',
      },
    ],
    offers: ['regularDoctor', 'renewal', 'results'],
    onlyRefers: true,
  },
  high_blood_pressure: {
    says: [
      {
        adult: 'Your regular doctor decides what your blood pressure needs. Here you hear what a reading means.',
        child: '{{name}}’s pediatrician decides what this blood pressure needs. Here you hear what a reading means.',
      },
    ],
    offers: ['bloodPressure', 'renewal', 'warnings', 'regularDoctor'],
    advises: ['warnings'],
    onlyRefers: true,
  },
  chronic: {
    says: [
      {
        adult:
          'A condition that stays is best looked after by one doctor who knows you. Here you can renew a prescription for it.',
        child:
          'A condition that stays is best looked after by one doctor who knows {{name}}. Here you can ask how to renew a prescription.',
      },
    ],
    offers: ['renewal', 'warnings', 'regularDoctor', 'results'],
    advises: ['warnings'],
    onlyRefers: true,
  },
  covid: {
    says: [
      'For a test, or for medicine against COVID-19, call your regular doctor’s office or a pharmacy today: the medicine works best in the first five days. Call before you go, and wear a mask.',
    ],
    offers: ['helps', 'warnings', 'contagion', 'everydayLife'],
    advises: ['helps', 'warnings'],
    onlyRefers: true,
  },
  birth_control: {
    says: [
      'A family planning clinic or your regular doctor’s office goes through it with you, and prescribes what fits. The morning-after pill needs no prescription, and works best at once: ask any pharmacy.',
    ],
    offers: ['regularDoctor', 'renewal'],
    onlyRefers: true,
  },
  eyes: {
    says: [
      'An eye doctor or a walk-in clinic looks at a red eye, and says whether it is contagious. With strong pain, worse sight or a contact lens in that eye, go today.',
    ],
    offers: ['warnings', 'regularDoctor'],
    onlyRefers: true,
  },
  allergy: {
    says: [
      'A pharmacist says today which allergy medicine fits, most of it without a prescription. An allergist finds out what it comes from.',
    ],
    offers: ['allergist', 'regularDoctor'],
    onlyRefers: true,
  },
  teeth: {
    says: [
      'A dentist looks after a toothache, many on the same day. With a fever or a swollen face, go to an emergency room.',
    ],
    offers: ['regularDoctor'],
    onlyRefers: true,
  },
  weight: {
    says: [
      'Your regular doctor’s office makes a plan for your weight with you, and knows which medicine may help, if any.',
    ],
    offers: ['regularDoctor', 'results'],
    onlyRefers: true,
  },
  lab_test: {
    says: [
      'Your regular doctor’s office orders tests, and says what the results mean. A walk-in clinic does the quick ones today, such as for strep, the flu or a pregnancy.',
    ],
    offers: ['results', 'regularDoctor'],
    onlyRefers: true,
  },
  referral: {
    says: [
      'A clinician here writes a referral into your care plan. Some insurers want one from your regular doctor: ask yours first.',
    ],
    offers: ['dermatologist', 'orthopedist', 'earSpecialist', 'allergist', 'physicalTherapist', 'therapist'],
    onlyRefers: true,
  },
  medicines: {
    says: ['A pharmacist can tell today how a medicine is taken, and whether it goes with others.'],
    offers: ['sideEffects', 'renewal', 'pharmacy'],
    onlyRefers: true,
  },
  results: {
    says: [
      'Results of tests that were ordered here stand in your care plan. Whoever ordered another test has its result.',
    ],
    offers: ['results', 'regularDoctor'],
    onlyRefers: true,
  },
  /** Medicine that comes by mail, whether it is ordered, on its way or refused. */
  by_mail: {
    says: [
      'A clinician looks at every order without a visit, and writes to you here. With anything else, your regular doctor’s office or a urologist can help.',
    ],
    offers: ['sideEffects', 'renewal'],
    onlyRefers: true,
  },
  /** It may be about anything. */
  question: {
    says: [WHO_ANSWERS],
    offers: ['regularDoctor', 'renewal', 'results', 'price'],
    onlyRefers: true,
  },
} as const satisfies Record<string, Care>;

export type CareId = keyof typeof cares;

export const careFor = (id: CareId): Care => cares[id];

/** What somebody comes for, by the code of the reason or the name of its interview. Any other is an illness to be found. */
export const careByReason: Record<string, CareId | undefined> = {
  ...{ behavioral_health: 'mood', mental_health: 'mood', anxiety: 'mood', depression: 'mood' },
  ...{ asthma: 'chronic', hypothyroidism: 'chronic', migraine: 'chronic', type_2_diabetes: 'chronic' },
  ...{ primary_care: 'chronic', other_condition: 'chronic' },
  high_blood_pressure: 'high_blood_pressure',
  check_up: 'check_up',
  corona: 'covid',
  birth_control: 'birth_control',
  weight_management: 'weight',
  pink_eye: 'eyes',
  seasonal_allergy: 'allergy',
  toothache: 'teeth',
  lab_test: 'lab_test',
  lab_results: 'results',
  referral: 'referral',
  other_question: 'question',
  erectile_dysfunction: 'by_mail',
};

/** Where there is nothing to find out, or it wasn’t found. */
export const careIfUnfound = (reason: string): CareId => (reason === 'medication_question' ? 'medicines' : 'unclear');

/** Each button that a row names. */
export type OfferedTopic = (typeof cares)[CareId]['offers'][number];

type Texts<Said> = Said extends { adult: infer Adult; child: infer Child } ? Adult | Child : Said;

/** Each has its Spanish. */
export type CareSentence =
  | (typeof WHO_ANSWERS)['adult' | 'child']
  | {
      [Id in CareId]: (typeof cares)[Id] extends { says: ReadonlyArray<infer Said> } ? Texts<Said> : never;
    }[CareId];
