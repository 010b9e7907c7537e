import type { ServerMessage, TreatmentPlanAction } from '../chat';

/** Offers the treatment plan of a case. */
export type TreatmentPlanWidgetMessage = ServerMessage<{
  symptom_name?: string;
  symptom_code: string;
  items?: Array<{ text: string }>;
  /** With a reassessment first, the action's `name` is that of the questionnaire. */
  button: { action: { name?: string; type: TreatmentPlanAction }; code?: string };
  chief_case_id?: string;
}>;
