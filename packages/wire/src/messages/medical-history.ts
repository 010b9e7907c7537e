import type { ServerMessage } from '../chat';
import type { SocialQuestion } from '../medical-history';

/** Asks the member to review sections of the medical history. */
export interface MedicalHistoryMessage
  extends ServerMessage<{
    /** "allergies", "conditions", "medications" …, in the order to show them in. */
    sections: string[];
    sectionsData?: SectionsData;
  }> {
  case_id?: string;
}

/** By section, what the editor needs to ask about it. */
export interface SectionsData {
  /** The message's `case_id` where it is absent. */
  medical_case_id?: string;
  /** All sections stand in one block, with one button. */
  is_unified?: boolean;
  /** The questions of the social history by observation key, in the order to show them in. */
  observations?: Record<string, SocialQuestion>;
}

/** The answer's `data`: how many entries the member added to each section. */
export interface MedicalHistorySummary {
  changes: Record<string, { added: number }>;
}
