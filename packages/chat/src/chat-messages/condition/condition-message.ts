import type { MessageType } from '../../chat-infra/messages/message-type';
import { UICanvasTypes } from '../../constants';
import { ConditionAnswer } from './condition-answer';
import { conditionConverter } from './condition-converter';

export const condition: MessageType = {
  converter: conditionConverter,
  canvas: { [UICanvasTypes.CONDITION_ANSWER]: ConditionAnswer },
};
