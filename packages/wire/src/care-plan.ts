/**
 * Describes care-plan data as it travels on the wire, in two shapes. CarePlan groups the items of
 * one case into modules, each tagged by type and split into data and archived. CarePlanRecord and
 * PatientCarePlan instead hold one RecordCollection for each kind of record and share the record
 * types. Constant objects are paired with a union type of the same name, so code can compare with
 * StatusEnum.ACTIVE while a plain 'active' still fits. Nothing here checks a payload at run time.
 */
export const CarePlanServiceModuleType = {
  NOTES: 'notes',
  TASKS: 'tasks',
  LABS: 'labs',
  PRESCRIPTIONS: 'prescriptions',
} as const;
/**
 * Without `as const` above this would widen to string; with it, the union is 'notes' | 'tasks' |
 * 'labs' | 'prescriptions' and follows the object.
 */
export type CarePlanServiceModuleType = (typeof CarePlanServiceModuleType)[keyof typeof CarePlanServiceModuleType];

/** Status of a plan and of its tasks. */
export const StatusEnum = {
  ACTIVE: 'active',
  PENDING: 'pending',
  COMPLETED: 'completed',
  DRAFT: 'draft',
} as const;
export type StatusEnum = (typeof StatusEnum)[keyof typeof StatusEnum];

export const CategoryEnum = {
  ACUTE: 'acute',
  PRIMARY: 'primary',
} as const;
export type CategoryEnum = (typeof CategoryEnum)[keyof typeof CategoryEnum];

/** What a chat's start record says of its care plan. */
export const CarePlanStatus = {
  ACTIVE: 'active',
} as const;
export type CarePlanStatus = (typeof CarePlanStatus)[keyof typeof CarePlanStatus];

/** ISO text; a text without a time is a local day. */
export type CarePlanDate = string;

export interface CarePlanNote {
  id: string;
  provider: string;
  /**
   * JavaScript's Date reads a bare YYYY-MM-DD as midnight UTC, which is still the day before in
   * American time zones. Such a text has to be split into its parts to remain the local day.
   */
  created: CarePlanDate;
  content: string;
}

export interface CarePlanLab {
  id: string;
  performer: { name: string };
  /**
   * Listed in ALWAYS_SAID, so its absence means that there are no labs.
   */
  labs?: Array<{ code: string; name: string; created: CarePlanDate }>;
}

export interface CarePlanPrescription {
  id: string;
  pharmacy?: { name: string; address: string };
  medications: Array<{ code: string; name: string; dosage: string; instructions: string }>;
}

export interface CarePlanTask {
  id: string;
  created: CarePlanDate;
  title: string;
  description: string;
  tags: string[];
  status: StatusEnum;
  /** Completed together with this one. */
  related_tasks?: string[];
}

interface Module<Type extends CarePlanServiceModuleType, Item> {
  type: Type;
  title: string;
  data: Item[];
  archived: Item[];
}

/**
 * Checking `type` narrows data and archived together: 'labs' makes both CarePlanLab[]. A new
 * module type needs a member here as well, since the compiler doesn't demand one for each tag.
 */
export type CarePlanModule =
  | Module<'notes', CarePlanNote>
  | Module<'labs', CarePlanLab>
  | Module<'prescriptions', CarePlanPrescription>
  | Module<'tasks', CarePlanTask>;

/** The plan of one medical case. */
export interface CarePlan {
  id: string;
  status: StatusEnum;
  /** Milliseconds since 1970. */
  followup_date?: number;
  health_review_date?: number;
  data: CarePlanModule[];
}

export interface CarePlanItemInfo {
  name: string;
  description: string;
}

export interface TaskStatusUpdate {
  id: string;
  status: StatusEnum;
}

/**
 * Nothing ties total to records.length, so loop over the records themselves.
 */
export interface RecordCollection<Item> {
  total: number;
  records: Item[];
}

export interface ClinicianRef {
  name: string;
  certAbbreviations?: string;
}

export interface ClinicianNoteRecord {
  note: string;
  createdDate: CarePlanDate;
  lastModifiedDate: CarePlanDate;
  lastModifiedBy: ClinicianRef;
}

export interface PrescriptionRecord {
  medicationName: string;
  /** Of what, only a text says. */
  quantity?: number | string;
  dateWritten?: CarePlanDate;
  createdDate: CarePlanDate;
  zelk5cPharmacyName?: string;
  pharmacyAddress?: { street: string; city: string; state: string; postalCode: string };
  dosageInstruction: string;
}

export interface LabOrderRecord {
  id: string;
  codeLabel: string;
  createdDate: CarePlanDate;
  labPerformer?: string;
  name?: string;
  fileUrl?: string;
  authoredOn?: CarePlanDate;
  requesterRef?: ClinicianRef;
  /**
   * A result listed on its own names its order by id; one nested here already sits inside the
   * order's record, so that field is dropped.
   */
  resultRef?: Omit<LabResultRecord, 'order'>;
  order?: { id: string; fileUrl?: string; doctorUser?: ClinicianRef; futureSubmitDate?: CarePlanDate };
}

export interface LabResultRecord {
  order: { id: string };
  createdDate?: CarePlanDate;
  fileUrl?: string;
}

export interface ReferralRecord {
  id: string;
  createdDate: CarePlanDate;
  code?: { coding: Array<{ display: string }> };
  name: string;
  specialtyProviderName?: string;
  specialtyProviderPhone?: string;
  specialtyProviderAddress?: { street: string; city: string; stateCode: string; postalCode: string };
  requesterRef?: ClinicianRef;
  fileUrl?: string;
}

export interface TaskRecord {
  id: string;
  subject: string;
  description: string;
  createdDate: CarePlanDate;
}

export interface ImagingRecord {
  id: string;
  createdDate: CarePlanDate;
  performerName?: string;
  requesterRef?: ClinicianRef;
  /**
   * Both this and name are optional, and coding may be an empty list, so an imaging can arrive
   * without any label.
   */
  code?: { coding: Array<{ display: string }> };
  name?: string;
  fileUrl?: string;
}

export interface CaseRecord {
  caseId: string;
  chiefComplaint?: string;
  medicalProblemFollowupDate?: CarePlanDate;
  /** Some records spell it with a capital U. */
  medicalProblemFollowUpDate?: CarePlanDate;
  followUpReasonV2: Array<{ intentId: string }>;
}

/** Everything planned for one medical problem, as the care-plan service lists it. */
export interface CarePlanRecord {
  medicalProblemFollowupDate?: CarePlanDate;
  providersNote: RecordCollection<ClinicianNoteRecord>;
  ehrMedicationPrescriptions: RecordCollection<PrescriptionRecord>;
  healthGorillaResults: RecordCollection<LabResultRecord>;
  ehrProcedureRequests: RecordCollection<LabOrderRecord>;
  referrals: RecordCollection<ReferralRecord>;
  tasks: RecordCollection<TaskRecord>;
  imagings: RecordCollection<ImagingRecord>;
}

/**
 * Collections nest here: the outer one lists medical problems, and each problem's collections
 * carry totals of their own.
 */
export type CarePlansResponse = RecordCollection<CarePlanRecord>;

/** Everything planned for a patient, as the patient service keeps it. An absent collection counts as empty. */
export interface PatientCarePlan {
  providersNote?: RecordCollection<ClinicianNoteRecord>;
  /**
   * Same records as ehrMedicationPrescriptions in CarePlanRecord, under another name. Lab results
   * have no collection here and come only through resultRef of a procedure request.
   */
  medicationPrescriptions?: RecordCollection<PrescriptionRecord>;
  procedureRequests?: RecordCollection<LabOrderRecord>;
  referrals?: RecordCollection<ReferralRecord>;
  tasks?: RecordCollection<TaskRecord>;
  imagings?: RecordCollection<ImagingRecord>;
  cases?: RecordCollection<CaseRecord>;
}
