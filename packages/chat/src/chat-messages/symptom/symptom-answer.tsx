import type { BubbleProps } from '../../chat-infra/messages/bubble-props';
import type { UICanvasTypes } from '../../constants';
import { IconAnswer } from './icon-answer';

export function SymptomAnswer({
  title,
  iconURL,
  isPositive,
  isPreviousMessage,
}: BubbleProps<typeof UICanvasTypes.SYMPTOM_ANSWER>) {
  return <IconAnswer title={title} image={iconURL} showIcon={isPositive} isPreviousMessage={isPreviousMessage} />;
}
