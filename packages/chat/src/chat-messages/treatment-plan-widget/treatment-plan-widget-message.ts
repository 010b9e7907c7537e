import type { MessageType } from '../../chat-infra/messages/message-type';
import { UICanvasTypes } from '../../constants';
import { TreatmentPlanWidget } from './treatment-plan-widget';
import { treatmentPlanWidgetConverter } from './treatment-plan-widget-converter';

export const treatmentPlanWidget: MessageType = {
  converter: treatmentPlanWidgetConverter,
  canvas: { [UICanvasTypes.TREATMENT_PLAN_WIDGET]: TreatmentPlanWidget },
};
