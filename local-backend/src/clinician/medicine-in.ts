import { type Prescription, prescribedIn } from '../care-plan/care-plans';
import { ORDERS } from '../care-plan/orders';
import type { Chat } from '../chats/chat';
import { isAboutChild, told } from '../chats/wording';
import { type MedicationCode, medications } from '../conditions/catalogue/medications';
import { treatableIn } from '../conditions/found-conditions';
import { profiles } from '../conditions/profiles';
import type { ConditionCode } from '../interviews/conditions';
import { decideOn } from '../prescribing/decide-on';
import { medicineAnswer } from '../prescribing/medicine-check';
import { mayFollowLabel, painReliefFor } from '../prescribing/pain-relief';
import { type PatientOnRecord, patientOnRecord } from '../prescribing/patient-on-record';
import type { Dose } from '../prescribing/prescription-for';

/** What helps, as she names it. */
export interface Medicine {
  texts: string[];
  /** On prescription. Anything else is there for everybody. */
  prescribed?: Dose & { code: MedicationCode; name: string };
}

/**
 * The medicine that helps against what was found, and what may be done about it: it is named, its question is asked first, or
 * nothing where there is none or somebody has to choose it in person. The same answer decides what she says, what the care
 * plan holds and whether the visit costs anything.
 */
export function medicineIn(chat: Chat): Medicine | 'ask' | undefined {
  const condition = treatableIn(chat);
  if (!condition || profiles[condition].isUrgent) return undefined;
  const patient = patientOnRecord(chat.ownerId, chat.memberId);
  const check = medicineAnswer(chat);
  const code = ORDERS[condition]?.medication;
  if (!code) {
    const texts = check === 'risky' ? undefined : reliefFor(chat, condition, patient);
    return texts && (check ? { texts } : 'ask');
  }
  const { name } = medications[code].medsFields;
  const dose = decideOn(patient, name, check);
  if (!dose || dose === 'ask') return dose;
  return {
    texts: [`${name} ${dose.dosage}, on prescription. Pick it up once it stands in your care plan.`, dose.instructions],
    prescribed: { code, name, ...dose },
  };
}

export function takesPrescription(chat: Chat): boolean {
  const condition = treatableIn(chat);
  return condition !== undefined && ORDERS[condition]?.medication !== undefined;
}

/** What was found takes a prescription that this patient can’t get from here. */
export const isDenied = (chat: Chat): boolean => takesPrescription(chat) && !medicineIn(chat) && !keptIn(chat);

/** Prescribed in an earlier visit of the case, against the same: it stays as it is until an answer takes it back. */
export function keptIn(chat: Chat): Prescription | undefined {
  const condition = treatableIn(chat);
  const code = condition && ORDERS[condition]?.medication;
  return prescribedIn(chat).find((one) => one.code === code);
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

/** Whether there is one at all. */
export function takesMedicine(condition: ConditionCode): boolean {
  const isAching = profiles[condition].course?.signs.some((sign) => ACHES.includes(sign));
  return (
    (isAching && !NOT_FOR_RELIEF.includes(condition)) ||
    ORDERS[condition]?.medication !== undefined ||
    condition in OVER_THE_COUNTER
  );
}

function reliefFor(chat: Chat, condition: ConditionCode, patient: PatientOnRecord): string[] | undefined {
  if (!takesMedicine(condition)) return undefined;
  const remedy = OVER_THE_COUNTER[condition];
  if (remedy) {
    const { name } = medications[remedy].medsFields;
    const isOldEnough = (patient.months ?? 0) >= 12 * 12;
    return isOldEnough && !patient.isPregnant && mayFollowLabel(patient, name)
      ? [`${name} helps, as the label says. It needs no prescription.`]
      : undefined;
  }
  const relief = painReliefFor(patient);
  if (!relief) return undefined;
  const isEither = relief === 'either' && !SORE_STOMACH.includes(condition);
  if (isAboutChild(chat)) {
    return [
      told(
        chat,
        isEither
          ? 'Children’s acetaminophen or ibuprofen, one of the two, in the amount that the label gives for {{name}}’s weight. No aspirin.'
          : 'Children’s acetaminophen, in the amount that the label gives for {{name}}’s weight. No aspirin and no ibuprofen.',
      ),
    ];
  }
  return [
    isEither
      ? 'Acetaminophen or ibuprofen, never more than the label says, for up to three days.'
      : 'Acetaminophen, never more than the label says. No ibuprofen.',
  ];
}
