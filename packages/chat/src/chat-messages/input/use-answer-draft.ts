import { useState } from 'react';
import { useDraft } from '#/utils/src/chats/use-draft';
import { answerDraftId } from '#/utils/src/unfinished';
import { HapticFeedbackType, triggerHapticFeedback } from '#/zelkui/src/haptics/trigger-haptic-feedback';
import type { TypedAreaProps } from './typed-area-props';

/** What the member types as the answer to a question. Once refused it says so until it is changed. */
export function useAnswerDraft({ data, ...message }: TypedAreaProps) {
  const [text, setText, forget] = useDraft(answerDraftId(message), data?.initialValue, true);
  const [isRefused, setIsRefused] = useState(false);
  const type = (typed: string) => {
    setText(typed);
    setIsRefused(false);
  };
  const refuse = () => {
    triggerHapticFeedback(HapticFeedbackType.notificationError);
    setIsRefused(true);
  };
  return { text, type, forget, isRefused, refuse };
}
