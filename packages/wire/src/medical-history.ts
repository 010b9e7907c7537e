import type { Coding } from './search';

/** The sections of the history that the medical chat service keeps. */
export const MedicalHistorySections = {
  Allergies: 'allergies',
  Conditions: 'conditions',
  FamilyHistories: 'family_histories',
  Medications: 'medications',
  Procedures: 'procedures',
  /** The social history: substance use. */
  Observations: 'observations',
} as const;
export type MedicalHistorySections = (typeof MedicalHistorySections)[keyof typeof MedicalHistorySections];

/** The clinical statuses that a chronic condition can show. */
export const Status = {
  Remission: 'remission',
  Active: 'active',
  Resolved: 'resolved',
  Relapse: 'relapse',
  Recurrence: 'recurrence',
} as const;
export type Status = (typeof Status)[keyof typeof Status];

/** A code of this system says that its section holds nothing, or that nothing is known. */
export const ABSENT_OR_UNKNOWN_SYSTEM = 'http://hl7.org/fhir/uv/ips/CodeSystem/absent-unknown-uv-ips';

export const SNOMED_SYSTEM = 'http://snomed.info/sct';

/** A condition, an allergy, a procedure or a medication. */
export interface HistoryEntry {
  codes?: Partial<Coding>[];
  text?: string;
  clinical_status?: Array<{ code?: string }>;
  verification_status?: Array<{ code?: string }>;
  category?: string[];
}

/** Without `condition` it says that the family has no known problems. */
export interface FamilyHistoryEntry {
  condition?: Array<{ coding?: Partial<Coding>[]; text?: string }>;
}

/** The question's `meta`, and the value of the chosen button. */
export interface SocialAnswer {
  value?: { code?: string | number; display?: string };
  [field: string]: unknown;
}

/** By observation key. */
export type SocialAnswers = Record<string, SocialAnswer>;

export interface ServerHistory {
  conditions?: HistoryEntry[];
  allergies?: HistoryEntry[];
  procedures?: HistoryEntry[];
  medications?: HistoryEntry[];
  /** Stands for `medications` where it is sent. */
  medication_statements?: HistoryEntry[];
  family_histories?: FamilyHistoryEntry[];
  observations?: SocialAnswers;
}

/** What is new, by section. */
export interface HistoryChanges {
  conditions?: Partial<Coding>[];
  allergies?: Partial<Coding>[];
  procedures?: Partial<Coding>[];
  medications?: Partial<Coding>[];
  family_histories?: Array<{ conditions: Partial<Coding>[]; relationship: Coding }>;
  observations?: SocialAnswer[];
}

export interface SocialButton {
  id: string | number;
  label: string;
  value: { code: string | number; display: string };
}

/** One question of the social history, as a chat's message describes it. */
export interface SocialQuestion {
  key?: string;
  title: string;
  status?: string;
  /** Of the button that opens the question. */
  actionTitle: string;
  /** Shown while it is unanswered. */
  missingLabel?: string;
  question?: { subtitle?: string; buttons?: SocialButton[]; meta?: Record<string, unknown> };
}
