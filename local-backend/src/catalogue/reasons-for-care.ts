import type { IntentType } from '#/wire/src/search';
import { helpFor } from '../safety/dangers';
import { drugs } from './drugs';

export interface ReasonForCare {
  id: number;
  code: string;
  name: string;
  type: Exclude<IntentType, 'sav'>;
  isChronic?: boolean;
  /** Further words that find it. */
  alsoKnownAs?: string;
  /** The app names it by its id; the symptom search doesn't offer it. */
  isUnlisted?: true;
}

/** What a member may come for. Every search answers from this one list. */
export const reasonsForCare: ReasonForCare[] = [
  { id: 91, code: 'emergency', name: 'Emergency: call 911 now', type: 'symptom', isUnlisted: true },
  { id: 92, code: 'poison', name: 'Swallowed something: call the poison line now', type: 'symptom', isUnlisted: true },
  { id: 93, code: 'crisis', name: 'In a crisis: call or text 988 now', type: 'symptom', isUnlisted: true },
  { id: 101, code: 'sore_throat', name: 'Sore throat', type: 'symptom' },
  { id: 102, code: 'cough', name: 'Cough', alsoKnownAs: 'cold flu', type: 'symptom' },
  { id: 103, code: 'fever', name: 'Fever', alsoKnownAs: 'temperature', type: 'symptom' },
  { id: 104, code: 'headache', name: 'Headache', type: 'symptom' },
  {
    id: 105,
    code: 'back_pain',
    name: 'Back pain',
    alsoKnownAs: 'backache',
    type: 'symptom',
  },
  {
    id: 106,
    code: 'stomach_pain',
    name: 'Stomach pain',
    alsoKnownAs: 'belly tummy abdominal stomachache',
    type: 'symptom',
  },
  { id: 107, code: 'ear_pain', name: 'Ear pain', alsoKnownAs: 'earache', type: 'symptom' },
  { id: 108, code: 'rash', name: 'Rash', alsoKnownAs: 'itchy skin hives', type: 'symptom' },
  {
    id: 109,
    code: 'dizziness',
    name: 'Dizziness',
    alsoKnownAs: 'dizzy vertigo lightheaded',
    type: 'symptom',
  },
  { id: 110, code: 'fatigue', name: 'Fatigue', alsoKnownAs: 'tired exhausted', type: 'symptom' },
  {
    id: 150,
    code: 'broken_bone',
    name: 'Broken bone',
    alsoKnownAs: 'fracture',
    type: 'symptom',
  },
  {
    id: 119,
    code: 'corona',
    name: 'COVID-19',
    alsoKnownAs: 'covid19 coronavirus',
    type: 'symptom',
  },
  {
    id: 201,
    code: 'urinary_tract_infection',
    name: 'Urinary tract infection',
    alsoKnownAs: 'uti bladder',
    type: 'condition',
  },
  {
    id: 202,
    code: 'pink_eye',
    name: 'Pink eye',
    alsoKnownAs: 'conjunctivitis',
    type: 'condition',
  },
  {
    id: 203,
    code: 'seasonal_allergy',
    name: 'Seasonal allergy',
    alsoKnownAs: 'hay fever allergies',
    type: 'condition',
  },
  {
    id: 204,
    code: 'high_blood_pressure',
    name: 'High blood pressure',
    alsoKnownAs: 'hypertension',
    type: 'condition',
    isChronic: true,
  },
  {
    id: 205,
    code: 'type_2_diabetes',
    name: 'Type 2 diabetes',
    type: 'condition',
    isChronic: true,
  },
  { id: 206, code: 'asthma', name: 'Asthma', type: 'condition', isChronic: true },
  { id: 207, code: 'anxiety', name: 'Anxiety', type: 'condition', isChronic: true },
  { id: 208, code: 'depression', name: 'Depression', type: 'condition', isChronic: true },
  { id: 209, code: 'migraine', name: 'Migraine', type: 'condition', isChronic: true },
  {
    id: 210,
    code: 'hypothyroidism',
    name: 'Underactive thyroid',
    alsoKnownAs: 'hypothyroidism',
    type: 'condition',
    isChronic: true,
  },
  {
    id: 304,
    code: 'medication_question',
    name: 'Medication question',
    alsoKnownAs: 'medicine pills side effects',
    type: 'intent',
  },
  {
    id: 301,
    code: 'prescription_refill',
    name: 'Prescription refill',
    // Whoever types the name of a medication most often needs more of it.
    alsoKnownAs: `renewal refill resurtir renovar ${drugs
      .map(({ name, alsoKnownAs }) => `${name} ${alsoKnownAs}`)
      .join(' ')}`,
    type: 'intent',
  },
  {
    id: 307,
    code: 'change_pharmacy',
    name: 'Another pharmacy',
    alsoKnownAs: 'change my prescription cambiar mi receta de farmacia',
    type: 'intent',
  },
  {
    id: 305,
    code: 'check_up',
    name: 'Check-up',
    alsoKnownAs: 'checkup physical wellness yearly annual exam',
    type: 'intent',
  },
  {
    id: 9,
    code: 'mental_health',
    name: 'Mental health',
    alsoKnownAs:
      'psychologist psychiatrist therapist therapy counselor mood sad psicologo psicologa psiquiatra terapeuta',
    type: 'intent',
  },
  { id: 302, code: 'lab_test', name: 'Lab test', alsoKnownAs: 'blood work', type: 'intent' },
  {
    id: 303,
    code: 'referral',
    name: 'Referral to a specialist',
    type: 'intent',
  },
  // Reasons that the app names itself.
  { id: 306, code: 'medical_question', name: 'Question for a clinician', type: 'intent', isUnlisted: true },
  {
    id: 12,
    code: 'weight_management',
    name: 'Weight loss and management',
    type: 'intent',
    isUnlisted: true,
  },
  { id: 5, code: 'cold_or_flu', name: 'Cold or flu', type: 'intent', isUnlisted: true },
  {
    id: 350,
    code: 'erectile_dysfunction',
    name: 'Erectile dysfunction',
    type: 'intent',
    isUnlisted: true,
  },
  { id: 351, code: 'birth_control', name: 'Birth control', type: 'intent', isUnlisted: true },
  { id: 3, code: 'skin_care', name: 'Skin care', type: 'intent', isUnlisted: true },
  {
    id: 4,
    code: 'lab_results',
    name: 'Lab results review',
    type: 'intent',
    isUnlisted: true,
  },
  {
    id: 261,
    code: 'other_issue',
    name: 'Another concern',
    type: 'intent',
    isUnlisted: true,
  },
  {
    id: 322,
    code: 'care_under_three',
    name: 'Care for a child under three',
    isUnlisted: true,
    type: 'intent',
  },
  { id: 325, code: 'something_else', name: 'Something else', type: 'intent', isUnlisted: true },
];

/** Stands before whatever else is found for somebody who searches for a danger. */
export function urgentReason(query: string | undefined): ReasonForCare[] {
  const kind = helpFor(query ?? '');
  return reasonsForCare.filter(({ code }) => code === kind);
}
