import type { AnswerRecord } from '../../chat-infra/messages/answer-record';
import type { InputAreaProps } from '../../chat-infra/messages/input-area-props';
import type { UIFooterTypes } from '../../constants';

/** What the areas of an input message are drawn with. Their `onAnswer` is bound to the message. */
export type TypedAreaProps = Omit<InputAreaProps<typeof UIFooterTypes.INPUT>, 'onAnswer'> & {
  onAnswer: (answer: AnswerRecord) => void;
};
