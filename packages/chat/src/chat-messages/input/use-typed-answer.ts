import { useState } from 'react';
import { HapticFeedbackType, triggerHapticFeedback } from '#/zelkui/src/haptics/trigger-haptic-feedback';
import type { TypedAreaProps } from './typed-area-props';

/** What the member types as the answer to a question. Once refused it says so until it is changed. */
export function useTypedAnswer({ data }: TypedAreaProps) {
  const [text, setText] = useState(data?.initialValue ?? '');
  const [isRefused, setIsRefused] = useState(false);
  const type = (typed: string) => {
    setText(typed);
    setIsRefused(false);
  };
  const refuse = () => {
    triggerHapticFeedback(HapticFeedbackType.notificationError);
    setIsRefused(true);
  };
  return { text, type, isRefused, refuse };
}
