import { StyleSheet } from 'react-native';
import { SpeechBubble } from '#/common-components/src/chat-bubble/speech-bubble';
import type { BubbleProps } from '../../chat-infra/messages/bubble-props';
import { type UICanvasTypes, USER_MESSAGE_MAX_WIDTH } from '../../constants';

export function Answer(props: BubbleProps<typeof UICanvasTypes.ANSWER>) {
  const { display, value, isUser, isSameSender, isPreviousMessage } = props;
  if (!display) return null;
  return (
    <SpeechBubble
      text={display}
      // An option has a value of its own.
      writer={display === value ? 'person' : 'unknown'}
      style={styles.bubble}
      {...{ isUser, isSameSender, isPreviousMessage }}
    />
  );
}

const styles = StyleSheet.create({
  bubble: { maxWidth: USER_MESSAGE_MAX_WIDTH },
});
