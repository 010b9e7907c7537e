import type { ComponentType } from 'react';
import type { MedicalHistorySummary, SectionsData } from '#/wire/src/messages/medical-history';

/** By section. Only the editor reads it. */
export type EditedMedicalHistory = Record<string, unknown>;

export interface MedicalHistoryEditorProps {
  sections: string[];
  sectionsData: SectionsData;
  medicalCaseId: string | undefined;
  /** The caller's copy; the editor loads it while it is null. */
  medicalHistory: EditedMedicalHistory | null;
  setMedicalHistory: (history: EditedMedicalHistory) => void;
  isEditable: boolean;
  isUnified: boolean | undefined;
  /** After a save that succeeded. */
  onAnswer: (summary: MedicalHistorySummary) => void;
  /** The history could not be loaded. */
  onError: (error: unknown) => void;
}

export interface MedicalHistoryEditor {
  /** The same component at every call. */
  getEditorComponent(): ComponentType<MedicalHistoryEditorProps>;
}
