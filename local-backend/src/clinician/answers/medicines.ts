import { ORDERS } from '../../care-plan/write-care-plan';
import { type MedicationCode, medications } from '../../conditions/catalogue/medications';
import type { ConditionCode } from '../../interviews/conditions';
import { mayBePregnant } from '../../people/members';
import { painReliefFor } from '../../prescribing/pain-relief';
import { prescriptionFor } from '../../prescribing/prescription-for';
import { type Asked, because, IN_PERSON, profileOf, type Topic } from './topic';

const PAIN_RELIEVER =
  /\b(ibuprofeno?|advil|motrin|tylenol|acetaminophen|acetaminofen|paracetamol|aspirina?|aleve|naproxeno?|pain ?(killers?|relie\w+|medic\w+|meds?)|analgesicos?)\b/;

/** Something that the others don't know by its name. */
export const anythingTaken: Topic = {
  about: /\b(take|taking|use|using|try|give|put on|tomar|usar|probar|dar(le)?|poner(me|le)?)\b/,
  answer: 'Your pharmacist can tell you today whether that goes with what you have, and with other medicines.',
};

/** What to take, and what goes with it. */
export const medicineTopics: Topic[] = [
  {
    about: /\b(alcohol|wine|beer|drinks? (tonight|with)|vino|cervezas?|tequila)\b/,
    answer: 'Better not. Alcohol slows recovery, and doesn’t go with many medicines.',
  },
  {
    about: /\b(side effects?|efectos secundarios)\b/,
    answer:
      'Most are mild, such as an upset stomach. Your pharmacist goes through them with you when you pick it up. For a swollen face or trouble breathing, call 911.',
  },
  {
    about: /\b(antibiotics?|amoxicillin|penicillin|z-?pack?|antibioticos?|amoxicilina|penicilina)\b/,
    answer: antibiotic,
  },
  {
    about:
      /\b(take|give|have|good|helps?|use|rid|dar(le)?|tomar?|sirve|bueno)\b.*\b(cough(ing)?|congest\w+|stuffy|blocked nose|tos|mocos|nariz tapada)\b/,
    answer: coughRemedy,
  },
  { about: /\b(honey|miel)\b/, answer: coughRemedy },
  { about: PAIN_RELIEVER, answer: painRelief },
  {
    about:
      /\b(for|ease|help|stop|para|calmar|quitar)\b.*\b(pain|hurt\w*|ache|dolor)\b|\b(fever|temperature)\b.*\bdown\b|\bbajar(le)?\b.*\b(fiebre|temperatura)\b/,
    answer: painRelief,
  },
  {
    about:
      /\bwhat (else )?(can|could|should|do|may) (i|we) (give|take)\b|\bque (le )?(puedo|debo|podria) (tomar|dar\w*)\b|\bque (tomo|le doy)\b/,
    answer: whatToTake,
  },
  {
    about: /\b(birth control|vitamins?|supplements?|mix|interact\w*|combin\w+|anticonceptiv\w+|vitaminas?)\b/,
    answer: 'Mostly yes, in the amount on the label. Your pharmacist can check it against other medicines today.',
  },
  {
    about: /\b(pregnan\w+|breast ?feed\w*|nursing|embaraz\w+|amamant\w+|lactancia|dar(le)? (el )?pecho)\b/,
    answer:
      'For pain and fever, acetaminophen is the usual choice then, and ibuprofen isn’t. Before you take anything else, ask your pharmacist or whoever looks after the pregnancy: they can tell you today.',
  },
  {
    about:
      /\b(prescri\w+|call (it |something )?in( something)?|medicines?|medication|pills?|relax(er|ant)s?|cream|ointment|recet\w+|medicamentos?|medicina|crema|pomada)\b/,
    answer: medicine,
  },
  {
    about: /\b(drops|gotas)\b/,
    answer:
      'Nothing in the ear or the eye before somebody has looked at it in person. A walk-in clinic can do that today.',
  },
];

const FROM_BACTERIA: ConditionCode[] = ['strep_throat', 'pneumonia', 'swimmers_ear'];

function antibiotic(asked: Asked): string[] {
  const { condition, patient } = asked;
  if (!condition) return ['Only if bacteria are behind it.', IN_PERSON];
  if (condition === 'middle_ear_infection') {
    const isSmall = (patient.months ?? 0) < 24;
    const answer = isSmall
      ? 'Under the age of two often yes. Please have somebody look into the ear in person today.'
      : 'Often not: most ear infections clear up without one. If the pain lasts more than two days, have somebody look into the ear in person.';
    return [answer, ...because(asked)];
  }
  if (condition === 'lyme_disease') {
    return ['Most likely yes. Please have the rash looked at in person within a day or two.', ...because(asked)];
  }
  if (!FROM_BACTERIA.includes(condition)) return ['No, antibiotics don’t help against that.', ...because(asked)];
  return ['Most likely yes.', prescribedFor(asked) ?? NOT_THE_USUAL_ONE, ...because(asked)];
}

const NOT_THE_USUAL_ONE =
  'The usual medicine isn’t right for everybody. Please see somebody in person today, who can choose the right one.';

/** As the care plan will have it. */
function prescribedFor({ condition, patient }: Asked): string | undefined {
  const { medication, lab } = (condition && ORDERS[condition]) ?? {};
  const name = medication && medications[medication].medsFields.name;
  if (!name || !prescriptionFor(patient, name)) return undefined;
  return lab
    ? `After this visit the care plan has a prescription for ${name}, and a test that makes sure.`
    : `After this visit the care plan has a prescription for ${name}.`;
}

/** What helps without a prescription, where that is a medicine. */
const OVER_THE_COUNTER: Partial<Record<ConditionCode, MedicationCode>> = {
  contact_dermatitis: 'hydrocortisone',
  hives: 'cetirizine',
  ringworm: 'clotrimazole',
  seasonal_allergy: 'cetirizine',
};

function medicine(asked: Asked): string[] {
  const { condition, patient } = asked;
  if (!condition) return [IN_PERSON];
  const prescribed = prescribedFor(asked);
  if (prescribed) return [prescribed];
  if (ORDERS[condition]?.medication) return [NOT_THE_USUAL_ONE];
  const remedy = (patient.months ?? 0) >= 24 && OVER_THE_COUNTER[condition];
  const treatment = profileOf(condition).course?.treatment;
  return [
    remedy
      ? `${medications[remedy].medsFields.name} helps, as the label says. It needs no prescription.`
      : 'It takes nothing on prescription.',
    ...(treatment ? [treatment] : []),
  ];
}

function coughRemedy({ child, patient: { months = 0 } }: Asked): string[] {
  if (child && months < 12) return ['Moist air and saline drops. No honey before the first birthday, and no syrup.'];
  const remedy = 'Honey, warm drinks and moist air help about as much as any syrup, and a saline spray opens the nose.';
  return child && months < 6 * 12 ? [remedy, 'Cough syrup isn’t for children under six.'] : [remedy];
}

/** With these, ibuprofen does more harm than good. */
const SORE_STOMACH: Array<ConditionCode | undefined> = ['acid_reflux', 'gastritis', 'pregnancy', 'stomach_flu'];

function painRelief({ chat, condition, patient, child }: Asked): string[] {
  if (child && (patient.months ?? 0) < 24) {
    return [
      'Under the age of two the amount has to be worked out first. Please call your pediatrician’s office before you give anything: most have a nurse on call, day and night.',
    ];
  }
  const isSore = chat.subject === 'stomach_pain' || SORE_STOMACH.includes(condition);
  const known = painReliefFor(patient);
  const relief = known === 'either' && isSore ? 'acetaminophen' : known;
  if (!relief) {
    return ['I can’t judge that alone with what you’ve told us. Your pharmacist can check it today, in a few minutes.'];
  }
  const noIbuprofen =
    typeof relief === 'object'
      ? `Ibuprofen doesn’t go well with this: ${relief.notIbuprofenWith}.`
      : 'Ibuprofen isn’t the right one now.';
  if (child) {
    return relief === 'either'
      ? [
          `Children’s acetaminophen or ibuprofen, one of the two, in the amount that the label gives for ${child}’s weight. No aspirin.`,
        ]
      : [
          `Children’s acetaminophen, in the amount that the label gives for ${child}’s weight. No aspirin.`,
          noIbuprofen,
        ];
  }
  if (relief !== 'either') return ['You can take acetaminophen, as the label says.', noIbuprofen];
  const isUnasked = patient.isPregnant === undefined && mayBePregnant(patient);
  return [
    'You can take acetaminophen or ibuprofen, as the label says, for up to three days.',
    ...(isUnasked ? ['If you may be pregnant, take acetaminophen only.'] : []),
  ];
}

/** Signs that a pain reliever helps with. */
const ACHES = ['back_pain', 'body_aches', 'ear_pain', 'headache', 'high_temperature', 'sore_throat'];

function whatToTake(asked: Asked): string[] {
  const { chat, condition } = asked;
  const { signs = [], treatment } = (condition && profileOf(condition).course) ?? {};
  const isAching = [chat.subject, ...signs].some((sign) => ACHES.includes(sign));
  return isAching ? [...painRelief(asked), ...(treatment ? [treatment] : [])] : medicine(asked);
}
