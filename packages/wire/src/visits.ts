import type * as fhir from 'fhir/r4';

export const AppointmentStatus = {
  Booked: 'booked',
  CheckedIn: 'checked-in',
  Fulfilled: 'fulfilled',
  Cancelled: 'cancelled',
  EnteredInError: 'entered-in-error',
  Missed: 'noshow',
} as const;
export type AppointmentStatus = (typeof AppointmentStatus)[keyof typeof AppointmentStatus];

/** A visit at a fixed time, or one from the queue. */
export const AppointmentTypeCode = {
  Routine: 'ROUTINE',
  Walkin: 'WALKIN',
} as const;
export type AppointmentTypeCode = (typeof AppointmentTypeCode)[keyof typeof AppointmentTypeCode];

export const ResourceType = {
  Slot: 'Slot',
  Schedule: 'Schedule',
  Bundle: 'Bundle',
  Practitioner: 'Practitioner',
  Appointment: 'Appointment',
} as const;
export type ResourceType = (typeof ResourceType)[keyof typeof ResourceType];

/** Case status in the care team's own system. */
export const SFCaseStatus = {
  NEW: 'New',
  IN_PROGRESS: 'In Progress',
  CLOSED: 'Closed',
} as const;
export type SFCaseStatus = (typeof SFCaseStatus)[keyof typeof SFCaseStatus];

export const PreVisitCheckStatusSF = {
  Completed: 'Completed',
  Started: 'Started',
  Required: 'Required',
  Failed: 'Failed',
} as const;
export type PreVisitCheckStatusSF = (typeof PreVisitCheckStatusSF)[keyof typeof PreVisitCheckStatusSF];

/** Value of the relationship extension on the calendar of the member's own clinician. */
export const ASSIGNED_PROVIDER_PCP = 'PCP';

/**
 * Extensions of visit records, as paths: an extension's `url` is the configured `ZELK_EXTENSION_BASE_URL`, a slash and
 * one of these.
 */
export const VisitExtension = {
  VISIT_REASON: 'medical-chat-reason',
  PATIENT_STATE: 'patient-state',
  PATIENT_ID: 'patient-id',
  PRACTITIONER_LANGUAGE: 'practitioner-language',
  PATIENT_PRACTITIONER_RELATIONSHIP: 'patient-practitioner-relationship',
  NATIVE_VIDEO_SUPPORTED: 'call/native-video-supported',
  TRANSLATION_LANGUAGE: 'call/translation/language',
  TRANSLATION_LANGUAGE_NAME: 'call/translation/language-name',
  SF_CASE_ID: 'sf-case-id',
  MEDICAL_CASE_ID: 'medical-case-id',
  MEDICAL_CHAT_INTENT: 'medical-chat-intent',
  MEDICAL_CHAT_INTENT_ID: 'medical-chat-intent-id',
  WORK_TYPE_ID: 'work-type-id',
  VISIT_SUMMARY: 'visit-summary',
  CASE_STATUS: 'case-status',
  ENABLE_AUTO_JOIN: 'enable-auto-join',
  PSR_STATUS: 'psr-status',
  PRE_VISIT_CHECK_STATUS: 'pre-visit-check-status',
} as const;
export type VisitExtension = (typeof VisitExtension)[keyof typeof VisitExtension];

export type Extension = fhir.Extension;

export type Practitioner = fhir.Practitioner;

/** Its `id` is "1" inside an appointment, and its `schedule` refers to "Schedule/{id}". */
export interface Slot extends Omit<fhir.Slot, 'start' | 'end'> {
  id: string;
  /** Absent on some slots of the queue. */
  start?: string;
  end?: string;
}

/** A clinician's calendar. */
export interface Schedule extends fhir.Schedule {
  id: string;
  contained?: Practitioner[];
}

export interface Appointment extends fhir.Appointment {
  id: string;
  status: AppointmentStatus;
  /** The booked slot, then the clinician. */
  contained?: Array<Slot | Practitioner>;
}

/** What the app sends to book, move, change or cancel a visit. The service fills in the rest. */
export interface AppointmentChanges extends Partial<Omit<Appointment, 'participant'>> {
  resourceType: 'Appointment';
  participant?: Array<Pick<fhir.AppointmentParticipant, 'actor'>>;
}

export interface Bundle<Resource> extends Omit<fhir.Bundle, 'entry'> {
  /** Absent when there is nothing. */
  entry?: Array<{ resource: Resource }>;
}

/** A language that a translator can be asked for. */
export interface TranslatorLanguage {
  id: string;
  /** In English. */
  language_name: string;
  language_native_name: string;
}

/** Minutes. */
export interface EstimatedWaitTime {
  totalWaitTimeLowerBound?: number;
  totalWaitTimeUpperBound?: number;
}

/** Time with which a member of the care team can be booked. */
export interface CaseTimeslot {
  /** Seconds since 1970. */
  startTime: number;
  resourceId: string;
}

/** Free time for one case: with the member's own clinician and with the others of the care team. */
export interface CaseTimeslots {
  slots?: { pcp?: CaseTimeslot[]; ctm?: CaseTimeslot[] };
  pcpName?: string;
}

/** A patient as the patient service keeps it. */
export interface PatientProfile {
  id?: string;
  personBirthdate?: string;
  firstName?: string;
  lastName?: string;
  personMailingStreet?: string;
  personMailingCity?: string;
  personMailingState?: string;
  personMailingPostalCode?: string;
  billingStreet?: string;
  billingCity?: string;
  billingState?: string;
  billingPostalCode?: string;
  hieOptOut?: boolean;
  emergencyName?: string;
  emergencyRelationship?: string;
  emergencyPhone?: string;
  preVisitCheckStatus?: PreVisitCheckStatusSF;
  /** Id of the uploaded photo of the identity card. */
  zelk5CphotoIdGoogleDataAcId?: string;
  zelk5cSelfieId?: string;
  zelk5CPreferredPharmacy?: string;
  zelk5CRecentLocationLatitude?: number;
  zelk5CRecentLocationLongitude?: number;
}

/** Progress of an import from the member's other health records. */
export interface EpicSyncProgress {
  processed: number;
  total: number;
  status: 'success' | 'failure' | 'inProgress';
  steps: Array<{ processed: number; total: number }>;
}

/** A preparation that the member goes through step by step before a visit. */
export interface FlowRecord {
  id: string;
  flow: string;
  /** Step name to whether it is done. */
  steps: Record<string, boolean>;
  order: string[];
  /** Absent when all is done. */
  next?: string;
}
