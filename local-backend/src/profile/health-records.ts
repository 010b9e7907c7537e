/*
 * Keeps a health record for each member and carries out the changes to it. An observation is
 * sorted into adding an entry, removing one or answering a question; other callers can add or
 * remove entries and measurements directly. Records are changed in place, and the profile is
 * already updated when the listeners are called. A removal calls the loss listeners first and then
 * the record listeners, all within the same call.
 */
import { isDeepStrictEqual } from 'node:util';
import type {
  ChronicMedication,
  FamilyInstance,
  Measurement,
  Observation,
  ProfileDocument,
  ProfileGroup,
  ProfileQuestion,
  RiskFactor,
} from '#/wire/src/profile';
import { clock } from '../core/clock';
import { keptByOwner } from '../core/kept-by-owner';
import { newId } from '../core/new-id';
import { refuse } from '../core/refuse';
import { createEntry } from './create-entry';
import { createProfile, fitToAge } from './create-profile';
import { DRUG_CLASS, families } from './families';
import { inUnit } from './units';

/**
 * The profile is kept in full, and `shownProfile` fits it to the member's age. A medication can
 * stand in two places, as an entry in the profile and in `medications`, tied together by the same
 * `instance_id`.
 */
export interface HealthRecord {
  memberId: string;
  profile: ProfileDocument;
  medications: ChronicMedication[];
  measurements: KeptMeasurement[];
  riskFactor: RiskFactor;
  caseNote?: string;
  /** Entries of the older record, which has no questions. */
  entries: RecordEntry[];
}

/** It may have been taken long before it was received. */
interface KeptMeasurement extends Measurement {
  /**
   * A measurement without this counts as received at 0, so it is considered only when no later
   * `since` is asked for.
   */
  receivedAt?: number;
}

export interface RecordEntry {
  instance_id: string;
  section?: string;
  [field: string]: unknown;
}

/** Of each member. */
export const healthRecords = keptByOwner<HealthRecord>((memberId) => ({
  memberId,
  profile: createProfile(memberId),
  medications: [],
  measurements: [],
  riskFactor: {},
  entries: [],
}));

export const shownProfile = ({ profile, memberId }: HealthRecord) => fitToAge(profile, memberId);

/** Hear whose records have changed, however that came, and who got a new medicine. */
export const recordListeners = new Set<(memberId: string) => void>();

/** Hear first whose records lack an entry that they had. */
export const lossListeners = new Set<(memberId: string) => void>();

/** Of those received since then. Members also enter what they have measured some days ago. */
export function lastBloodPressure(memberId: string, since = 0): { systolic: number; diastolic: number } | undefined {
  const timeOf = ({ effectiveDateTime }: Measurement) => Date.parse(effectiveDateTime);
  // `filter` returns a new array, so the sort below leaves the stored order alone.
  const received = healthRecords.get(memberId).measurements.filter(({ receivedAt = 0 }) => receivedAt >= since);
  // Sorted by when they were taken, not received: a reading from Monday that arrives after
  // Tuesday's doesn't replace it as the last.
  const readings = received.sort((one, other) => timeOf(one) - timeOf(other));
  // Measurements lacking either value, such as a weight alone, are passed over.
  const last = readings.findLast(({ systolic, diastolic }) => systolic && diastolic);
  return last && { systolic: Number(last.systolic), diastolic: Number(last.diastolic) };
}

/** Answers a question, adds an entry to a family, or removes one. */
export function observe(record: HealthRecord, observation: Observation): void {
  const { question_id: questionId, values, cdm_params: params } = observation;
  // The order of the cases matters. "add" is checked first; an empty answer removes an entry only
  // if it names an instance and its question belongs to a family. Other empty answers fall through
  // to the last case, where they clear a text question.
  if (params?.key === 'add') {
    const [value] = values;
    const title = typeof value === 'string' ? value : JSON.stringify(value);
    // The entry and its medication share this id, which lets `removeEntry` take out both.
    const instance_id = newId(params.family ?? 'entry');
    addEntry(record, questionId, title, instance_id);
    // Added by its name alone, a medication is a class of the ontology, without form or dosage.
    if (questionId === 'DrugExposure')
      record.medications.push({ instance_id, concept_id: DRUG_CLASS + encodeURIComponent(title) });
  } else if (!values.length && params?.instance_id && families.some((family) => family.questionId === questionId)) {
    removeEntry(record, params.instance_id);
  } else {
    const question = questionIn(record, questionId);
    if (question.is_disabled) refuse(403, 'question_disabled');
    // The unit is looked up before anything is assigned, so an unknown one is refused with the
    // question unchanged. `Object` makes a missing value readable as one without a unit.
    if (question.editType === 'unit')
      Object.assign(question, inUnit(Object(values[0]).unit) ?? refuse(400, 'unknown_unit'));
    // For a multiple choice, `[['rash', 'hives']]` and `['rash', 'hives']` both become `['rash',
    // 'hives']`. Other questions keep the first value only.
    question.value = question.editType === 'select' && !question.isSingleChoice ? values.flat() : values[0];
    // A bare 1998 is stored as `{ year: 1998 }`, so year answers have one shape.
    if (question.editType === 'year' && typeof question.value === 'number') question.value = { year: question.value };
    noteNews(record);
  }
}

/**
 * An id that matches nothing leaves the lists as they are, but the listeners are still called.
 */
export function removeEntry(record: HealthRecord, instanceId: string): void {
  record.medications = record.medications.filter(({ instance_id }) => instance_id !== instanceId);
  for (const group of record.profile.items) group.items = group.items.filter((item) => !isEntry(item, instanceId));
  noteLoss(record);
}

export function addEntry(record: HealthRecord, questionId: string, title: string, instanceId: string): void {
  const family = families.find((candidate) => candidate.questionId === questionId) ?? refuse(400, 'family_not_found');
  groupOf(record, family.title).items.push(createEntry(record.memberId, family, title, instanceId));
  noteNews(record);
}

/** Two equal readings of one moment are the same one, which was sent again. */
export function addMeasurements(record: HealthRecord, measurements: Measurement[]): void {
  // One time for the whole batch. The comparison below puts it on the former reading too, so the
  // time of receipt doesn't make two readings differ. What was received at 10:00 and is sent again
  // at 10:05 is dropped and keeps 10:00.
  const receivedAt = clock.now();
  for (const measurement of measurements) {
    const received = { ...measurement, receivedAt };
    if (!record.measurements.some((former) => isDeepStrictEqual({ ...former, receivedAt }, received)))
      record.measurements.push(received);
  }
  noteNews(record);
}

export function noteNews({ memberId }: HealthRecord): void {
  for (const hear of recordListeners) hear(memberId);
}

/**
 * A loss is also news, so whoever hears of changes need not listen for losses separately.
 */
export function noteLoss(record: HealthRecord): void {
  for (const hear of lossListeners) hear(record.memberId);
  noteNews(record);
}

export function findEntry({ profile }: HealthRecord, instanceId: string): FamilyInstance {
  const found = profile.items.flatMap(({ items }) => items).find((item) => isEntry(item, instanceId));
  return found?.type === 'family_instance' ? found : refuse(404, 'entry_not_found');
}

/** What a group of the profile lists, by the names under which it was added. */
export function entriesIn(record: HealthRecord, title: string): string[] {
  return groupOf(record, title).items.flatMap((item) => (item.type === 'family_instance' ? item.title : []));
}

/**
 * Undefined can mean unanswered or no such question; `questionIn` refuses the latter instead.
 */
export function answerIn(record: HealthRecord, questionId: string): unknown {
  return questionsOf(record).find(({ id }) => id === questionId)?.value;
}

export function questionIn(record: HealthRecord, questionId: string): ProfileQuestion {
  return questionsOf(record).find(({ id }) => id === questionId) ?? refuse(400, 'question_not_found');
}

function groupOf({ profile }: HealthRecord, title: string): ProfileGroup {
  return profile.items.find((group) => group.title === title) ?? refuse(400, 'group_not_found');
}

/**
 * Includes the questions inside entries. These are the stored objects, which `observe` writes to,
 * and lookups take the first match, so ids must be unique within a profile.
 */
function questionsOf({ profile }: HealthRecord): ProfileQuestion[] {
  return profile.items.flatMap(({ items }) =>
    items.flatMap((item) => (item.type === 'question' ? [item] : item.items)),
  );
}

function isEntry(item: ProfileQuestion | FamilyInstance, instanceId: string): boolean {
  return item.type === 'family_instance' && item.remove_from_family.cdm_params.instance_id === instanceId;
}
