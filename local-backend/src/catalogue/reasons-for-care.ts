import type { IntentType } from '#/wire/src/search';
import { soundsDangerous } from '../safety/dangers';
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

/** Found by whoever searches for a danger. It opens the question whether anybody is in one. */
export const IN_EMERGENCY = 'in_emergency';

/** The name of one is most often typed into a search by somebody who needs more of it. */
const MEDICINES = drugs.map(({ name, alsoKnownAs }) => `${name} ${alsoKnownAs}`).join(' ');

/** What a member may come for. Every search answers from this one list. */
export const reasonsForCare: ReasonForCare[] = [
  { id: 91, code: IN_EMERGENCY, name: 'In an emergency', type: 'symptom', isUnlisted: true },
  {
    id: 101,
    code: 'sore_throat',
    name: 'Sore throat',
    alsoKnownAs: 'throat sorethroat strep tonsils swallowing garganta amigdalas tragar',
    type: 'symptom',
  },
  {
    id: 102,
    code: 'cough',
    name: 'Cough',
    alsoKnownAs:
      'cold flu coughing bronchitis phlegm runny stuffy nose sinus infection tos tose tosiendo gripe resfriado flema nariz mocos',
    type: 'symptom',
  },
  {
    id: 103,
    code: 'fever',
    name: 'Fever',
    alsoKnownAs: 'temperature high hot chills fiebre temperatura calentura',
    type: 'symptom',
  },
  {
    id: 104,
    code: 'headache',
    name: 'Headache',
    alsoKnownAs: 'head ache migraine cabeza jaqueca migrana',
    type: 'symptom',
  },
  {
    id: 105,
    code: 'back_pain',
    name: 'Back pain',
    alsoKnownAs: 'backache back lower upper spine espalda cintura',
    type: 'symptom',
  },
  {
    id: 106,
    code: 'stomach_pain',
    name: 'Stomach pain',
    alsoKnownAs:
      'belly tummy abdominal stomachache stomach cramps vomiting vomited nausea diarrhea throwing threw puking sick bug ' +
      'constipation constipated heartburn estomago barriga vientre vomito diarrea estrenimiento acidez',
    type: 'symptom',
  },
  {
    id: 107,
    code: 'ear_pain',
    name: 'Ear pain',
    alsoKnownAs: 'earache earake ear ears infection oido oreja',
    type: 'symptom',
  },
  {
    id: 108,
    code: 'rash',
    name: 'Rash',
    alsoKnownAs:
      'itchy itching skin hives spots bumps acne pimples bite tick ring ivy sarpullido ronchas picazon comezon piel picadura garrapata',
    type: 'symptom',
  },
  {
    id: 109,
    code: 'dizziness',
    name: 'Dizziness',
    alsoKnownAs: 'dizzy vertigo lightheaded spinning mareo mareado mareada',
    type: 'symptom',
  },
  {
    id: 110,
    code: 'fatigue',
    name: 'Fatigue',
    alsoKnownAs:
      'tired exhausted energy weak sleep sleeping insomnia cansancio cansado cansada agotado dormir insomnio',
    type: 'symptom',
  },
  {
    id: 150,
    code: 'broken_bone',
    name: 'Broken bone',
    alsoKnownAs: 'fracture broke bone sprain sprained twisted ankle wrist hueso roto fractura esguince tobillo',
    type: 'symptom',
  },
  {
    id: 119,
    code: 'corona',
    name: 'COVID-19',
    alsoKnownAs: 'covid19 coronavirus covid',
    type: 'symptom',
  },
  {
    id: 201,
    code: 'urinary_tract_infection',
    name: 'Urinary tract infection',
    alsoKnownAs:
      'uti bladder burning burns pee peeing urine urinating passing water arde orinar orina infeccion vejiga',
    type: 'condition',
  },
  {
    id: 202,
    code: 'pink_eye',
    name: 'Pink eye',
    alsoKnownAs: 'conjunctivitis eyes eye sticky ojo ojos conjuntivitis',
    type: 'condition',
  },
  {
    id: 203,
    code: 'seasonal_allergy',
    name: 'Seasonal allergy',
    alsoKnownAs: 'hay fever allergies sneezing pollen alergia estornudos polen',
    type: 'condition',
  },
  {
    id: 211,
    code: 'toothache',
    name: 'Toothache',
    alsoKnownAs: 'tooth teeth dental dentist gum diente dientes muela dentista encia',
    type: 'condition',
  },
  {
    id: 204,
    code: 'high_blood_pressure',
    name: 'High blood pressure',
    alsoKnownAs: 'hypertension bp presion alta hipertension',
    type: 'condition',
    isChronic: true,
  },
  {
    id: 205,
    code: 'type_2_diabetes',
    name: 'Type 2 diabetes',
    alsoKnownAs: 'blood sugar azucar',
    type: 'condition',
    isChronic: true,
  },
  { id: 206, code: 'asthma', name: 'Asthma', type: 'condition', isChronic: true },
  {
    id: 207,
    code: 'anxiety',
    name: 'Anxiety',
    alsoKnownAs: 'anxious worried panic attacks ansiedad panico nervios',
    type: 'condition',
    isChronic: true,
  },
  {
    id: 208,
    code: 'depression',
    name: 'Depression',
    alsoKnownAs: 'depressed hopeless depresion deprimido deprimida',
    type: 'condition',
    isChronic: true,
  },
  { id: 209, code: 'migraine', name: 'Migraine', alsoKnownAs: 'migrana jaqueca', type: 'condition', isChronic: true },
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
    alsoKnownAs:
      'medicine pills antibiotic antibiotics side effects reaction medicamento antibiotico antibioticos efectos secundarios',
    type: 'intent',
  },
  {
    id: 301,
    code: 'prescription_refill',
    name: 'Prescription refill',
    alsoKnownAs: `renewal renew refill ran run running empty inhaler insulin resurtir renovar receta inhalador insulina acabo acabaron ${MEDICINES}`,
    type: 'intent',
  },
  {
    id: 307,
    code: 'change_pharmacy',
    name: 'Another pharmacy',
    alsoKnownAs: 'change prescription cvs walgreens cambiar receta farmacia',
    type: 'intent',
  },
  {
    id: 305,
    code: 'check_up',
    name: 'Check-up',
    alsoKnownAs:
      'checkup physical wellness yearly annual exam vaccine vaccines vaccination shots vacuna vacunas chequeo',
    type: 'intent',
  },
  { id: 308, code: 'primary_care', name: 'Primary care', alsoKnownAs: 'pcp gp cabecera', type: 'intent' },
  {
    id: 9,
    code: 'mental_health',
    name: 'Mental health',
    alsoKnownAs:
      'psychologist psychiatrist therapist therapy counselor mood sad lonely low down stressed burnout feeling ' +
      'psicologo psicologa psiquiatra terapeuta terapia animo triste solo sola estresado estresada desanimado',
    type: 'intent',
  },
  {
    id: 302,
    code: 'lab_test',
    name: 'Lab test',
    alsoKnownAs: 'bloodwork tested results analisis prueba sangre',
    type: 'intent',
  },
  {
    id: 303,
    code: 'referral',
    name: 'Referral to a specialist',
    alsoKnownAs:
      'dermatologist orthopedist cardiologist allergist neurologist physical therapy surgeon especialista dermatologo ortopedista cardiologo fisioterapia derivacion',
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
  {
    id: 351,
    code: 'birth_control',
    name: 'Birth control',
    alsoKnownAs: 'contraception contraceptive pill condom anticonceptivo anticonceptivos pastilla condon',
    type: 'intent',
  },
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
export function urgentReason(query = ''): ReasonForCare[] {
  return soundsDangerous(query) ? reasonsForCare.filter(({ code }) => code === IN_EMERGENCY) : [];
}
