import { isAnswerPositive } from '#/utils/src/profile/profile-codes';
import type { BubbleProps } from '../../chat-infra/messages/bubble-props';
import type { UICanvasTypes } from '../../constants';
import { IconAnswer } from '../symptom/icon-answer';

export function ProfileAnswer({
  featureObject,
  value,
  isPreviousMessage,
}: BubbleProps<typeof UICanvasTypes.PROFILE_ANSWER>) {
  return (
    <IconAnswer
      title={value?.displayValue ?? ''}
      image={featureObject.iconURL}
      showIcon={isAnswerPositive(value?.shortCode ?? '')}
      isPreviousMessage={isPreviousMessage}
    />
  );
}
