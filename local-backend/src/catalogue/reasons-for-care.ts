import type { IntentType } from '#/wire/src/search';

export interface ReasonForCare {
  id: number;
  code: string;
  name: string;
  spanish: string;
  type: Exclude<IntentType, 'sav'>;
  isChronic?: boolean;
  /** Further words that find it. */
  alsoKnownAs?: string;
  /** The app names it by its id; the symptom search doesn't offer it. */
  isUnlisted?: true;
}

/** What a member may come for. Every search answers from this one list. */
export const reasonsForCare: ReasonForCare[] = [
  { id: 101, code: 'sore_throat', name: 'Sore throat', spanish: 'Dolor de garganta', type: 'symptom' },
  { id: 102, code: 'cough', name: 'Cough', spanish: 'Tos', type: 'symptom' },
  { id: 103, code: 'fever', name: 'Fever', spanish: 'Fiebre', alsoKnownAs: 'temperature', type: 'symptom' },
  { id: 104, code: 'headache', name: 'Headache', spanish: 'Dolor de cabeza', type: 'symptom' },
  {
    id: 105,
    code: 'back_pain',
    name: 'Back pain',
    spanish: 'Dolor de espalda',
    alsoKnownAs: 'backache',
    type: 'symptom',
  },
  {
    id: 106,
    code: 'stomach_pain',
    name: 'Stomach pain',
    spanish: 'Dolor de estómago',
    alsoKnownAs: 'belly tummy abdominal stomachache',
    type: 'symptom',
  },
  { id: 107, code: 'ear_pain', name: 'Ear pain', spanish: 'Dolor de oído', alsoKnownAs: 'earache', type: 'symptom' },
  { id: 108, code: 'rash', name: 'Rash', spanish: 'Sarpullido', alsoKnownAs: 'itchy skin hives', type: 'symptom' },
  {
    id: 109,
    code: 'dizziness',
    name: 'Dizziness',
    spanish: 'Mareos',
    alsoKnownAs: 'dizzy vertigo lightheaded',
    type: 'symptom',
  },
  { id: 110, code: 'fatigue', name: 'Fatigue', spanish: 'Cansancio', alsoKnownAs: 'tired exhausted', type: 'symptom' },
  {
    id: 150,
    code: 'broken_bone',
    name: 'Broken bone',
    spanish: 'Hueso roto',
    alsoKnownAs: 'fracture',
    type: 'symptom',
  },
  {
    id: 119,
    code: 'corona',
    name: 'COVID-19',
    spanish: 'COVID-19',
    alsoKnownAs: 'covid19 coronavirus',
    type: 'symptom',
  },
  {
    id: 201,
    code: 'urinary_tract_infection',
    name: 'Urinary tract infection',
    spanish: 'Infección urinaria',
    alsoKnownAs: 'uti bladder',
    type: 'condition',
  },
  {
    id: 202,
    code: 'pink_eye',
    name: 'Pink eye',
    spanish: 'Conjuntivitis',
    alsoKnownAs: 'conjunctivitis',
    type: 'condition',
  },
  {
    id: 203,
    code: 'seasonal_allergy',
    name: 'Seasonal allergy',
    spanish: 'Alergia estacional',
    alsoKnownAs: 'hay fever allergies',
    type: 'condition',
  },
  {
    id: 204,
    code: 'high_blood_pressure',
    name: 'High blood pressure',
    spanish: 'Presión arterial alta',
    alsoKnownAs: 'hypertension',
    type: 'condition',
    isChronic: true,
  },
  {
    id: 205,
    code: 'type_2_diabetes',
    name: 'Type 2 diabetes',
    spanish: 'Diabetes tipo 2',
    type: 'condition',
    isChronic: true,
  },
  { id: 206, code: 'asthma', name: 'Asthma', spanish: 'Asma', type: 'condition', isChronic: true },
  { id: 207, code: 'anxiety', name: 'Anxiety', spanish: 'Ansiedad', type: 'condition', isChronic: true },
  { id: 208, code: 'depression', name: 'Depression', spanish: 'Depresión', type: 'condition', isChronic: true },
  { id: 209, code: 'migraine', name: 'Migraine', spanish: 'Migraña', type: 'condition', isChronic: true },
  {
    id: 210,
    code: 'hypothyroidism',
    name: 'Underactive thyroid',
    spanish: 'Hipotiroidismo',
    alsoKnownAs: 'hypothyroidism',
    type: 'condition',
    isChronic: true,
  },
  {
    id: 304,
    code: 'medication_question',
    name: 'Medication question',
    spanish: 'Pregunta sobre un medicamento',
    alsoKnownAs: 'medicine pills side effects',
    type: 'intent',
  },
  { id: 301, code: 'prescription_refill', name: 'Prescription refill', spanish: 'Renovar una receta', type: 'intent' },
  { id: 302, code: 'lab_test', name: 'Lab test', spanish: 'Análisis de laboratorio', type: 'intent' },
  {
    id: 303,
    code: 'referral',
    name: 'Referral to a specialist',
    spanish: 'Derivación a un especialista',
    type: 'intent',
  },
  // Reasons that the app names itself.
  {
    id: 12,
    code: 'weight_management',
    name: 'Weight loss and management',
    spanish: 'Control del peso',
    type: 'intent',
    isUnlisted: true,
  },
  { id: 5, code: 'cold_or_flu', name: 'Cold or flu', spanish: 'Resfriado o gripe', type: 'intent', isUnlisted: true },
  {
    id: 350,
    code: 'erectile_dysfunction',
    name: 'Erectile dysfunction',
    spanish: 'Disfunción eréctil',
    type: 'intent',
    isUnlisted: true,
  },
  { id: 9, code: 'mental_health', name: 'Mental health', spanish: 'Salud mental', type: 'intent', isUnlisted: true },
  { id: 3, code: 'skin_care', name: 'Skin care', spanish: 'Cuidado de la piel', type: 'intent', isUnlisted: true },
  {
    id: 4,
    code: 'lab_results',
    name: 'Lab results review',
    spanish: 'Revisar resultados de laboratorio',
    type: 'intent',
    isUnlisted: true,
  },
  {
    id: 261,
    code: 'other_issue',
    name: 'Another concern',
    spanish: 'Otra inquietud',
    type: 'intent',
    isUnlisted: true,
  },
  {
    id: 322,
    code: 'care_under_three',
    name: 'Care for a child under three',
    spanish: 'Atención para menores de tres años',
    isUnlisted: true,
    type: 'intent',
  },
  { id: 325, code: 'something_else', name: 'Something else', spanish: 'Otro motivo', type: 'intent', isUnlisted: true },
];

/** Named in the asker's language: "es-US". */
export function inLanguage(reasons: ReasonForCare[], locale = ''): ReasonForCare[] {
  return locale.startsWith('es') ? reasons.map((reason) => ({ ...reason, name: reason.spanish })) : reasons;
}
