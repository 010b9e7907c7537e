import type { MessageType } from '../../chat-infra/messages/message-type';
import { UICanvasTypes } from '../../constants';
import { TextWithVisualization } from './text-with-visualization';

/** No server message has this type: symptom and attribute questions make the bubble of their prompt. */
export const textWithVisualization: MessageType = {
  canvas: { [UICanvasTypes.TEXT_WITH_VISUALIZATION]: TextWithVisualization },
};
