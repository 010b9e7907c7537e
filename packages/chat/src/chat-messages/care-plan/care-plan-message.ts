import type { MessageType } from '../../chat-infra/messages/message-type';
import { UICanvasTypes } from '../../constants';
import { CarePlan } from './care-plan';
import { carePlanConverter } from './care-plan-converter';

export const carePlan: MessageType = {
  converter: carePlanConverter,
  converters: { care_plan_widget: carePlanConverter },
  canvas: { [UICanvasTypes.CARE_PLAN_WIDGET]: CarePlan },
};
