import { MeasurementUnit } from '#/wire/src/profile';
import type { Gender } from '#/wire/src/users';
import { carePlans, prescribedIn } from '../care-plan/care-plans';
import { illnessesIn } from '../catalogue/known-as';
import { inPlainLetters } from '../catalogue/search';
import { accountById } from '../people/accounts';
import { monthsSince } from '../people/members';
import { answerIn, entriesIn, healthRecords, lastBloodPressure } from '../profile/health-records';
import { mailedTo } from '../treatments/kept-plans';
import { isTakenOn } from './prescription-for';

/** All that is known of somebody who may need a medicine. */
export interface PatientOnRecord {
  /** Of age. */
  months?: number;
  gender?: Gender;
  kilograms?: number;
  /** Once they were asked, or have entered it. */
  isPregnant?: boolean;
  /** The last reading. */
  pressure?: { systolic: number; diastolic: number };
  /** As it was written down. */
  allergies: string[];
  /** Conditions and medicines, as they were written down. */
  others: string[];
}

export function patientOnRecord(ownerId: string, memberId: string): PatientOnRecord {
  const member = accountById(ownerId)?.members.find(({ id }) => id === memberId);
  const record = healthRecords.get(memberId);
  const { value, unit } = Object(answerIn(record, 'weight'));
  const sex = answerIn(record, 'birth_sex');
  const entries = entriesOnRecord(memberId);
  return {
    months: member?.dob ? monthsSince(member.dob) : undefined,
    gender: sex === 'male' || sex === 'female' ? sex : member?.gender,
    kilograms: value && (unit === MeasurementUnit.POUND ? value * 0.4536 : value),
    pressure: lastBloodPressure(memberId),
    isPregnant: entries.others.flatMap(illnessesIn).includes('Pregnancy') || undefined,
    ...entries,
  };
}

/**
 * With what is taken because it was prescribed here, or comes by mail. Surgeries stand by the names that the catalogue has for
 * them, or for what they treat, and any other tells nothing about a medicine.
 */
export function entriesOnRecord(memberId: string): Pick<PatientOnRecord, 'allergies' | 'others'> {
  const record = healthRecords.get(memberId);
  const prescribed = carePlans.current
    .filter((plan) => plan.memberId === memberId)
    .flatMap((plan) => prescribedIn(plan).filter(isTakenOn))
    .map(({ name }) => name)
    .concat(mailedTo(memberId));
  const entered = [...entriesIn(record, 'Chronic conditions'), ...entriesIn(record, 'Medications')]
    .filter(isSomething)
    .filter((entry) => !VITAMIN.test(inPlainLetters(entry)));
  const surgeries = entriesIn(record, 'Surgeries').flatMap((entry) => illnessesIn(entry).flatMap((name) => name ?? []));
  const others = [...new Set([...entered, ...surgeries])];
  return {
    allergies: entriesIn(record, 'Allergies').filter(isSomething),
    others: [
      ...others,
      ...new Set(prescribed.filter((name) => !others.some((entry) => illnessesIn(entry).includes(name)))),
    ],
  };
}

/** Typed into a list of what somebody has or takes. */
const NOTHING =
  /^(no|none|nothing|n a|nkd?a|sin|ningun[oa]?|nada)( (known|conocid[oa]s?|drug|food|allerg(y|ies)|alergias?|medic\w+|conditions?))*$/;

/** Goes with every medicine that is prescribed here. */
const VITAMIN = /^(multi ?)?vitamin(a?s?)( [a-k]\d{0,2})?( [\d ]+(mg|mcg|iu|ui))?$/;

const isSomething = (entry: string) => !NOTHING.test(inPlainLetters(entry));
