import type { TreatmentPlanAction } from '#/wire/src/chat';
import type { TreatmentPlanWidgetMessage } from '#/wire/src/messages/treatment-plan-widget';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { ScreenMessage } from '../../chat-infra/messages/screen-message';
import { UICanvasTypes } from '../../constants';

declare module '../../chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    [UICanvasTypes.TREATMENT_PLAN_WIDGET]: { data: TreatmentPlan };
  }
}

export interface TreatmentPlan {
  symptomName: string | undefined;
  symptomCode: string;
  items: Array<{ text: string }>;
  button: { action: { name: string | undefined; type: TreatmentPlanAction }; code: string | undefined };
  chiefCaseId: string | undefined;
}

export function treatmentPlanWidgetConverter(message: TreatmentPlanWidgetMessage): ScreenMessage[] {
  if (!message.data) return [];
  const { symptom_name, symptom_code, items, button, chief_case_id } = message.data;
  const data: TreatmentPlan = {
    symptomName: symptom_name,
    symptomCode: symptom_code,
    items: items?.map(({ text }) => ({ text })) ?? [],
    button: { action: { name: button.action.name, type: button.action.type }, code: button.code },
    chiefCaseId: chief_case_id,
  };
  return [convertBase(message, { type: UICanvasTypes.TREATMENT_PLAN_WIDGET, data })];
}
