import { ORDERS } from '../../care-plan/write-care-plan';
import { drugs } from '../../catalogue/drugs';
import { type MedicationCode, medications } from '../../conditions/catalogue/medications';
import type { ConditionCode } from '../../interviews/conditions';
import { mayBePregnant } from '../../people/members';
import { painReliefFor } from '../../prescribing/pain-relief';
import { prescriptionFor } from '../../prescribing/prescription-for';
import { inPlainLetters } from '../../safety/dangers';
import { type Asked, because, IN_PERSON, profileOf, type Topic } from './topic';

const PAIN_RELIEVER =
  /\b(ib\w{0,2}pro\w+|advil|motrin|t[iy]l[ae]nol|acetam\w+|parac\w+|aspirina?|aleve|naproxeno?|pain ?(killers?|relie\w+|medic\w+|meds?)|analgesicos?)\b/;

const PRESCRIBED = `(${[
  'antib\\w+|antidepress\\w+|antidepresiv\\w+|medic\\w+|prescriptions?|pills?|tablets?|dos(e|is)|pastillas?',
  'codeine|tramadol|oxycodone|hydrocodone|vicodin|percocet|xanax|valium|ambien',
  ...drugs
    .flatMap(({ name, brands, alsoKnownAs }) => [name, ...brands, ...alsoKnownAs.split(' ')])
    .filter(Boolean)
    .map(inPlainLetters),
].join('|')})\\b`;
const MY = '((my|the|his|her|el|la|las|mis?) )?';

const anyOf = (...patterns: string[]) => new RegExp(patterns.map((pattern) => `\\b(${pattern})`).join('|'));

/** Where a wrong guess does the most harm. */
export const careTaken: Topic[] = [
  {
    about: anyOf(
      `(left ?over|expired|sobr(o|aron)|(?<!(years?|months?|weeks?|how)[- ])old) (\\w+ )?${PRESCRIBED}`,
      `${PRESCRIBED} (left|that (is|was|are|were) left|from last|que (me )?sobr|vencid|de mi (?!hij))`,
      `(take|use) my \\w+'?s ${PRESCRIBED}`,
      'give (him|her) (some of )?my\\b',
    ),
    answer:
      'Please use nothing that is left over, or that was prescribed to somebody else: it can be the wrong medicine, or the wrong amount.',
  },
  {
    about: anyOf(
      '(stop|quit|come off) (taking|using|giving)\\b|dejar de tomar',
      `(stop|quit|skip|come off|double|dejar|suspender) ${MY}${PRESCRIBED}`,
      `(hurts?|sick|rash|hives|dizzy|vomit\\w*|bleed\\w*)\\b.* (from|after|since) (\\w+ ){0,2}${PRESCRIBED}`,
      `(miss(ed)?|forg[eo]t|skipped|olvid\\w+)\\b.*\\b${PRESCRIBED}`,
    ),
    answer:
      'Your pharmacist, or whoever prescribed it, can tell you today. Don’t stop or double a prescribed medicine before that. Only with a new rash or a swollen face stop at once, and call 911 if it gets hard to breathe.',
  },
];

/** Something that the others don't know by its name. */
export const anythingTaken: Topic = {
  about:
    /\b(take|taking|use|using|try|give|put on|tomar|usar|probar|dar(le)?|poner(me|le)?|put( \w+){1,2} on|(can|could) (i|he|she) have(?! (sex|an?|my|the)\b))\b/,
  answer: ({ child }) => [
    child
      ? 'Please ask your pediatrician’s office or a pharmacist before you give that: they can tell you today.'
      : 'Your pharmacist can tell you today whether that goes with what you have, and with other medicines.',
  ],
};

/** What to take, and what goes with it. */
export const medicineTopics: Topic[] = [
  {
    about: /\b(alcohol|wine|beer|drinks? (tonight|with)|vino|cervezas?|tequila)\b/,
    answer: 'Better without alcohol: it slows recovery, and doesn’t go with many medicines.',
  },
  {
    about: /\b(side effects?|efectos secundarios)\b/,
    answer:
      'Most are mild, such as an upset stomach. Your pharmacist goes through them with you when you pick it up. For a swollen face or trouble breathing, call 911.',
  },
  {
    about: /\b(birth control|vitamins?|supplements?|mix|interact\w*|combin\w+|anticonceptiv\w+|vitaminas?)\b/,
    answer: 'Most medicines go together, in the amount on the label. Your pharmacist can check yours today.',
  },
  { about: PAIN_RELIEVER, answer: painRelief },
  {
    about: /\b(anti?bi?\w*o\w*tic\w*|amoxicil\w+|penicil\w+|z-?pack?)\b/,
    answer: antibiotic,
  },
  {
    about:
      /\b(take|give|have|good|helps?|use|rid|dar(le)?|tomar?|sirve|bueno)\b.*\b(cough(ing)?|congest\w+|stuffy|blocked nose|tos|mocos|nariz tapada)\b/,
    answer: coughRemedy,
  },
  { about: /\b(honey|miel)\b/, answer: coughRemedy },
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
    about: /\b(breast ?feed\w*|nursing|amamant\w+|lactancia|(dar(le)?|dando|doy) (el )?pecho)\b/,
    answer: 'Your pharmacist can tell you today what goes with breastfeeding. Many medicines do, but not all.',
  },
  {
    about: /\b((am|could|can|might) i (be )?pregnant|pregnancy test|prueba de embarazo|estar embarazada)\b/,
    answer: 'A test from any drugstore tells, from the first day that a period is late.',
  },
  {
    about: /\b(pregnan\w+|embaraz\w+)\b/,
    answer:
      'Please call whoever looks after the pregnancy: they can tell you today. For pain and fever, acetaminophen is the usual choice then, and ibuprofen isn’t.',
  },
  { about: anyOf(`(my|mis?) (\\w+ )?${PRESCRIBED}`), answer: anythingTaken.answer },
  {
    about:
      /\b(prescri\w+|call (it |something )?in( something)?|medicines?|medication|pills?|relax(er|ant)s?|(?<!ice )cream|ointment|recet\w+|medicamentos?|medicina|crema|pomada)\b/,
    answer: medicine,
  },
  {
    about: /\b(drops|gotas|(in|en) (his|her|my|the|el|su|mi) (ears?|eyes?|oidos?|ojos?))\b/,
    answer:
      'Nothing in the ear or the eye before somebody has looked at it in person. A walk-in clinic can do that today.',
  },
];

const FROM_BACTERIA: ConditionCode[] = ['strep_throat', 'pneumonia', 'swimmers_ear'];

function antibiotic(asked: Asked): string[] {
  const { condition, patient } = asked;
  if (!condition) return ['Antibiotics help only if bacteria are behind it.', IN_PERSON];
  if (condition === 'middle_ear_infection') {
    const isSmall = (patient.months ?? 0) < 24;
    const answer = isSmall
      ? 'Under the age of two it often takes an antibiotic. Please have somebody look into the ear in person today.'
      : 'Most ear infections clear up without an antibiotic. If the pain lasts more than two days, have somebody look into the ear in person.';
    return [...because(asked), answer];
  }
  if (condition === 'lyme_disease') {
    return [
      'It most likely takes an antibiotic. Please have the rash looked at in person within a day or two.',
      ...because(asked),
    ];
  }
  if (!FROM_BACTERIA.includes(condition)) return [...because(asked), 'Antibiotics don’t help against that.'];
  return [
    ...because(asked),
    'An antibiotic most likely helps against that, within two days.',
    prescribedFor(asked) ?? NOT_THE_USUAL_ONE,
  ];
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

function coughRemedy({ child, patient: { months = 0, others } }: Asked): string[] {
  if (child && months < 12) return ['Moist air and saline drops. No honey before the first birthday, and no syrup.'];
  const remedy = others.some((known) => /diabet/i.test(known))
    ? 'Warm drinks and moist air help about as much as any syrup, and a saline spray opens the nose.'
    : 'Honey, warm drinks and moist air help about as much as any syrup, and a saline spray opens the nose.';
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
  if (relief !== 'either') return ['You can take acetaminophen, never more than the label says.', noIbuprofen];
  const isUnasked = patient.isPregnant === undefined && mayBePregnant(patient);
  return [
    'You can take acetaminophen or ibuprofen, never more than the label says, for up to three days.',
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
