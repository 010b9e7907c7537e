import { type Prescription, prescribedIn } from '../../care-plan/care-plans';
import { lowerFirst, ORDERS } from '../../care-plan/orders';
import { startPlan } from '../../care-plan/start-plan';
import { withdraw } from '../../care-plan/withdraw';
import { type MedicationCode, medications } from '../../conditions/catalogue/medications';
import { foundConditions } from '../../conditions/found-conditions';
import { hasProfile } from '../../conditions/profiles';
import { type ConditionCode, conditionNames } from '../../interviews/conditions';
import { mayBePregnant } from '../../people/members';
import { painReliefFor } from '../../prescribing/pain-relief';
import { type Dose, prescriptionFor } from '../../prescribing/prescription-for';
import { WHO_CHOOSES } from '../lines';
import { advice, ask, type Sendable } from '../sendable';
import { isTold } from '../written-to';
import { type Asked, askedIn, IN_PERSON, profileOf, SEEN_TODAY, type Topic } from './topic';

/**
 * Asked before any medicine is named or prescribed, and again once something was written that may speak against it. Only a No
 * clears the way, and what the records know isn't asked again.
 */
export const medicineCheck: Sendable = {
  name: 'medicine-check',
  label: 'Question before a medicine',
  say(chat) {
    const { patient, child } = askedIn(chat);
    const onRecord = [...patient.allergies, ...patient.others];
    const question = `Before I ${chat.renewal ? 'renew' : 'name'} a medicine: does any of this apply to ${child ?? 'you'}?`;
    const risks = [
      'The medicine is for somebody else',
      ...(mayBePregnant(patient) ? ['A pregnancy, also a possible one, or breastfeeding'] : []),
      ...(chat.renewal ? RISKS_SINCE : RISKS),
    ];
    const known = onRecord.length ? ['', 'I know already of:', ...onRecord.map((name) => `- ${name}`)] : [];
    const lines = [question, ...risks.map((risk) => `- ${risk}`), ...known, '', 'If you aren’t sure, choose Yes.'];
    return [advice(lines.join('\n')), ask({ subtype: 'yes-no', data: {} })];
  },
  hear(chat, { data }) {
    const { answered = [] } = chat.talk ?? {};
    const isClear = data?.value === false;
    chat.talk = {
      answered: [...answered, ...(chat.renewal ? [] : ['medicine'])],
      medicineCheck: isClear ? 'clear' : 'risky',
    };
    const said = chat.renewal ? [] : [advice(medicineNowFor(askedIn(chat)).join('\n\n'))];
    const former = prescribedIn(chat);
    return isClear || !former.length ? said : [...said, ...withdraw(startPlan(chat), former, chat)];
  },
};

const RISKS = [
  'An allergy to a medicine, or a bad reaction to one',
  'A disease of the heart, kidneys, liver or stomach',
  'Other medicines than vitamins, also without a prescription, and what was taken already',
];

/** Whoever prescribed what is renewed knew of the rest. */
const RISKS_SINCE = [
  'A doctor has told you to stop it, or to take it differently',
  'A bad reaction to it',
  'A new illness, or a new medicine, since you began to take it',
];

/** Whether a medicine only waits for the answer to that question. */
export function owesMedicineCheck({ chat, condition, patient, child }: Asked): boolean {
  const mayTake = { chat, condition, child, patient: { ...patient, isPregnant: false } };
  return !chat.talk?.medicineCheck && namedFor(mayTake) !== undefined;
}

export const medicineTopics = {
  medicine: {
    question: { adult: 'What can I take?', child: 'What can {{name}} take?' },
    words:
      'medicine medication meds pill pills tablet ibuprofen advil motrin aleve tylenol acetaminophen aspirin benadryl nyquil painkiller ' +
      'allergic allergy pregnant pregnancy breastfeeding thinner thinners warfarin insulin ' +
      'dose much mg ml lbs pounds pain relief give prescribe cream ointment syrup drops antibiotic amoxicillin penicillin alcohol ' +
      'alergico alergica alergia embarazada embarazo lactancia anticoagulante warfarina insulina ' +
      'dosis tomar tomo dar doy medicina medicamento pastillas ibuprofeno paracetamol analgesico dolor recetar crema jarabe gotas amoxicilina',
    answer: medicineFor,
  },
  antibiotic: {
    question: 'Does it take an antibiotic?',
    words: 'antibiotics antibiotico antibioticos',
    answer(asked) {
      const { chat, condition } = asked;
      if (condition && (profileOf(condition).isUrgent || takesAntibiotic(condition))) return medicineFor(asked);
      if (!condition || MAYBE_BACTERIA.includes(condition)) {
        return ['That has to be decided in person, because only some infections need one.', IN_PERSON];
      }
      const found = foundConditions(chat).map(({ id }) => id);
      const other = found.filter(hasProfile).find(takesAntibiotic);
      return [
        'No. Antibiotics don’t help against that.',
        ...(other
          ? [`Only a test can rule out ${lowerFirst(conditionNames[other])}, which does need one.`, IN_PERSON]
          : []),
      ];
    },
  },
} satisfies Record<string, Topic>;

const MAYBE_BACTERIA: ConditionCode[] = ['gastritis', 'lyme_disease', 'middle_ear_infection'];

function takesAntibiotic(condition: ConditionCode): boolean {
  const code = ORDERS[condition]?.medication;
  return code !== undefined && medications[code].medsFields.category === 'Antibiotic';
}

/** What the care plan gets when the visit ends: a dose only after a No to the question. */
export function prescribedFor({
  chat,
  condition,
  patient,
}: Asked): { code: MedicationCode; name: string; dose?: Dose } | undefined {
  const code = condition && ORDERS[condition]?.medication;
  if (!code) return undefined;
  const name = medications[code].medsFields.name;
  return { code, name, dose: chat.talk?.medicineCheck === 'clear' ? prescriptionFor(patient, name) : undefined };
}

/** From an earlier visit of the same case. */
export function formerPrescriptionOf(asked: Asked): Prescription | undefined {
  const { name } = prescribedFor(asked) ?? {};
  return prescribedIn(asked.chat).find((one) => one.name === name);
}

/** Whoever has written nothing since, and was asked nothing, goes on taking it. */
export function goesOnTaking({ chat }: Asked, { at }: Prescription): boolean {
  const hasWritten = chat.messages.some((message) => (message.timestamp ?? 0) > at && isTold(chat, message));
  return !chat.talk?.medicineCheck && !hasWritten;
}

export function medicineFor(asked: Asked): string[] | Sendable {
  return owesMedicineCheck(asked) ? medicineCheck : medicineNowFor(asked);
}

function medicineNowFor(asked: Asked): string[] {
  const { chat, condition } = asked;
  if (!condition) return [WHO_CHOOSES];
  if (profileOf(condition).isUrgent) return [SEEN_TODAY];
  if (!takesMedicine(condition)) return ['Most people need no medicine against that.'];
  return (chat.talk?.medicineCheck === 'clear' && namedFor(asked)) || [WHO_CHOOSES];
}

/** Signs that a pain reliever helps with. */
const ACHES = ['back_pain', 'body_aches', 'ear_pain', 'headache', 'high_temperature', 'sore_throat'];

/** A pain reliever only hides these. */
const NOT_FOR_RELIEF: ConditionCode[] = ['lack_of_sleep', 'medication_side_effect', 'stress'];

/** With these, ibuprofen does more harm than good. */
const SORE_STOMACH: ConditionCode[] = ['acid_reflux', 'gastritis', 'pregnancy', 'stomach_flu'];

/** What helps without a prescription, where that is a medicine. */
const OVER_THE_COUNTER: Partial<Record<ConditionCode, MedicationCode>> = {
  contact_dermatitis: 'hydrocortisone',
  hives: 'cetirizine',
  ringworm: 'clotrimazole',
  seasonal_allergy: 'cetirizine',
  yeast_infection: 'clotrimazole',
};

function takesMedicine(condition: ConditionCode): boolean {
  const { signs = [] } = profileOf(condition).course ?? {};
  const isAching = signs.some((sign) => ACHES.includes(sign)) && !NOT_FOR_RELIEF.includes(condition);
  return isAching || ORDERS[condition]?.medication !== undefined || condition in OVER_THE_COUNTER;
}

/** The medicine that helps, by the records alone. Nothing where there is none, or somebody has to choose it in person. */
function namedFor({ condition, patient, child }: Asked): string[] | undefined {
  if (!condition || profileOf(condition).isUrgent || !takesMedicine(condition)) return undefined;
  const ordered = ORDERS[condition]?.medication;
  if (ordered) {
    const { name } = medications[ordered].medsFields;
    const dose = prescriptionFor(patient, name);
    return (
      dose && [`${name} ${dose.dosage}, on prescription. It can be picked up after this visit.`, dose.instructions]
    );
  }
  const remedy = OVER_THE_COUNTER[condition];
  if (remedy) {
    const isForAll = patient.allergies.length + patient.others.length === 0 && (patient.months ?? 0) >= 12 * 12;
    const { name } = medications[remedy].medsFields;
    return isForAll ? [`${name} helps, as the label says. It needs no prescription.`] : undefined;
  }
  const relief = painReliefFor(patient);
  if (!relief) return undefined;
  const isEither = relief === 'either' && !SORE_STOMACH.includes(condition);
  if (child) {
    return [
      isEither
        ? `Children’s acetaminophen or ibuprofen, one of the two, in the amount that the label gives for ${child}’s weight. No aspirin.`
        : `Children’s acetaminophen, in the amount that the label gives for ${child}’s weight. No aspirin and no ibuprofen.`,
    ];
  }
  return [
    isEither
      ? 'Acetaminophen or ibuprofen, never more than the label says, for up to three days.'
      : 'Acetaminophen, never more than the label says. No ibuprofen.',
  ];
}
