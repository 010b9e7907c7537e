import type { BubbleProps } from '../../chat-infra/messages/bubble-props';
import type { UICanvasTypes } from '../../constants';
import { textOf } from '../../utils/content-text';
import { IconAnswer } from '../symptom/icon-answer';

export function ConditionAnswer({
  name,
  contentful,
  isPreviousMessage,
}: BubbleProps<typeof UICanvasTypes.CONDITION_ANSWER>) {
  if (!name) return null;
  return <IconAnswer title={name} image={textOf(contentful?.iconURL)} showIcon isPreviousMessage={isPreviousMessage} />;
}
