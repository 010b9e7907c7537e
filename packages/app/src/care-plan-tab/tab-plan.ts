import { createLogger } from '#/utils/src/logging/create-logger';
import type {
  CarePlanCase,
  CarePlanRecord,
  Collection,
  Imaging,
  LabOrder,
  LabResult,
  MedicationPrescription,
  PatientCarePlan,
  PatientTask,
  ProviderNote,
  Referral,
} from '#/wire/src/care-plan';
import type { Appointment } from '#/wire/src/visits';
import { groupLabs, type LabGroup, newestFirst } from './labs/lab-groups';

const log = createLogger('app/src/care-plan-tab/tab-plan');

/** What the tab shows of a member's care plan, whichever service keeps it. */
export interface TabPlan {
  isEmpty: boolean;
  /** The one that was changed last. */
  note: ProviderNote | undefined;
  prescriptions: MedicationPrescription[];
  /** Newest first. Tests that are not grouped stand alone. */
  labs: LabGroup[];
  areLabsGrouped: boolean;
  referrals: Referral[];
  tasks: PatientTask[];
  imagings: Imaging[];
  /** Follow-up visits that are booked. */
  followUps: Appointment[];
  hasWeightManagementInfo: boolean;
}

/** From the care-plan service, which lists a plan for each medical problem of the account holder. */
export function readAccountPlans(plans: Collection<CarePlanRecord>, areLabsGrouped: boolean): TabPlan {
  const records = readRecords(plans);
  const all = <Item extends object>(collectionOf: (plan: CarePlanRecord) => Collection<Item> | undefined) =>
    records.flatMap((plan) => {
      const collection = collectionOf(plan);
      return collection && collection.total > 0 ? readRecords(collection) : [];
    });
  const results = all((plan) => plan.healthGorillaResults);
  const labs = all((plan) => plan.ehrProcedureRequests).map((lab) => withResult(lab, results));
  return {
    isEmpty: plans.total === 0,
    note: newestNote(all((plan) => plan.providersNote)),
    prescriptions: all((plan) => plan.ehrMedicationPrescriptions),
    labs: areLabsGrouped ? groupLabs(labs, ({ order }) => order?.id) : ungrouped(labs),
    areLabsGrouped,
    referrals: all((plan) => plan.referrals),
    tasks: all((plan) => plan.tasks),
    imagings: all((plan) => plan.imagings),
    followUps: [],
    hasWeightManagementInfo: false,
  };
}

/** From the patient service, which keeps one plan for each member. */
export function readPatientPlan(plan: PatientCarePlan, followUps: Appointment[], areLabsGrouped: boolean): TabPlan {
  const { providersNote, medicationPrescriptions, procedureRequests, referrals, tasks, imagings, cases } = plan;
  const collections = [providersNote, medicationPrescriptions, procedureRequests, referrals, tasks, imagings];
  const labs = readRecords(procedureRequests);
  return {
    // A collection without records still says that a clinician has seen the patient.
    isEmpty: !collections.some(Boolean) && !hasFollowUpDate(readRecords(cases)) && followUps.length === 0,
    note: newestNote(readRecords(providersNote)),
    prescriptions: readRecords(medicationPrescriptions),
    labs: areLabsGrouped
      ? groupLabs(labs, ({ labPerformer, authoredOn }) => `${labPerformer}-${authoredOn}`)
      : ungrouped(labs),
    areLabsGrouped,
    referrals: readRecords(referrals),
    tasks: readRecords(tasks),
    imagings: readRecords(imagings),
    followUps,
    hasWeightManagementInfo: false,
  };
}

type AnyRecord =
  ProviderNote | MedicationPrescription | LabOrder | LabResult | Referral | PatientTask | Imaging | CarePlanCase;

type TextOf<Item> = Item extends unknown
  ? { [Name in keyof Item]-?: [NonNullable<Item[Name]>] extends [string] ? Name : never }[keyof Item]
  : never;

/** Every text of any kind of record: whether a card draws it, and fails where the service sends something else. */
const isDrawn: Record<TextOf<AnyRecord>, boolean> = {
  authoredOn: false,
  caseId: false,
  chiefComplaint: true,
  codeLabel: true,
  createdDate: true,
  dateWritten: true,
  description: true,
  dosageInstruction: true,
  fileUrl: true,
  id: false,
  labPerformer: true,
  lastModifiedDate: true,
  medicalProblemFollowUpDate: false,
  medicalProblemFollowupDate: false,
  medicationName: true,
  name: true,
  note: true,
  performerName: true,
  specialtyProviderName: true,
  specialtyProviderPhone: true,
  subject: true,
  zelk5cPharmacyName: true,
};
const drawn = Object.entries(isDrawn).flatMap(([name, isText]) => (isText ? name : []));

/** A record that no card could draw is left out, and the others stay. */
export function readRecords<Item extends object>(collection: Collection<Item> | undefined): Item[] {
  const records = collection?.records ?? [];
  const readable = records.filter(isReadable);
  const unreadable = records.length - readable.length;
  if (unreadable) log.error('The care plan holds unreadable records', undefined, { unreadable });
  return readable;
}

function isReadable(record: object | null): boolean {
  if (typeof record !== 'object' || !record) return false;
  return Object.entries(record).every(([name, value]) => value == null || !drawn.includes(name) || isText(value));
}

const isText = (value: unknown) => typeof value === 'string';

/** The newest result of the same order. */
function withResult(lab: LabOrder, results: LabResult[]): LabOrder {
  const orderId = lab.order?.id;
  const own = orderId ? results.filter(({ order }) => order?.id === orderId) : [];
  const newest = latestBy(own, ({ createdDate }) => createdDate);
  return newest && !lab.resultRef ? { ...lab, resultRef: newest } : lab;
}

const ungrouped = (labs: LabOrder[]): LabGroup[] => [...labs].sort(newestFirst).map((lab) => [lab]);

const newestNote = (notes: ProviderNote[]) => latestBy(notes, ({ lastModifiedDate }) => lastModifiedDate);

/** By the text of its date. One without a date is as good as nothing newer. */
function latestBy<Item>(items: Item[], dateOf: (item: Item) => string | undefined): Item | undefined {
  return items.reduce<Item | undefined>(
    (latest, item) => (latest && (dateOf(latest) ?? '') >= (dateOf(item) ?? '') ? latest : item),
    undefined,
  );
}

/** The follow-up's case is the one with the greatest date, which may be spelt in either way. */
function hasFollowUpDate(cases: CarePlanCase[]): boolean {
  const dated = cases.filter(({ medicalProblemFollowupDate: date }) => typeof date === 'string');
  const followUp = latestBy(dated, ({ medicalProblemFollowupDate }) => medicalProblemFollowupDate);
  return Boolean(followUp?.medicalProblemFollowupDate || followUp?.medicalProblemFollowUpDate);
}
