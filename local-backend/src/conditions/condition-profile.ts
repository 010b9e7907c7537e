import type { MedicationCode } from './catalogue/medications';
import type { SignCode } from './catalogue/signs';
import type { ExaminationCode, LabCode } from './catalogue/tests';

/** What the pages tell of one condition. All of it is made up for showing the app. Texts may hold Markdown. */
export interface ConditionProfile {
  summary: string;
  /** Behind "Read more". */
  more: string;
  specialists: string[];
  /** It needs care on the same day. */
  isUrgent?: true;
  labs?: LabCode[];
  examinations?: ExaminationCode[];
  /** A condition without it has to be ruled out in person, and has only one page. */
  course?: Course;
}

export interface Course {
  signs: SignCode[];
  /** What should bring somebody to a clinician at once. */
  warnings: string[];
  treatment: string;
  /** In percent of those who took any, the largest first. */
  medications?: Partial<Record<MedicationCode, number>>;
  /** In percent of all. */
  withoutMedication?: number;
  /** Without `takes` no time can be given. */
  recovery: { title: string; text: string; takes?: TimeStep[] };
}

export const timeSteps = ['hours', 'days', 'weeks', 'months', 'years', 'lifetime'] as const;

type TimeStep = (typeof timeSteps)[number];

export const PRIMARY_CARE = 'Primary care clinician';
