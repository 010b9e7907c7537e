import { StyleSheet } from 'react-native';
import { SpeechBubble } from '#/common-components/src/chat-bubble/speech-bubble';
import type { BubbleProps } from '../../chat-infra/messages/bubble-props';
import { type UICanvasTypes, USER_MESSAGE_MAX_WIDTH } from '../../constants';

export function Answer({ display, isUser, isSameSender, isPreviousMessage }: BubbleProps<typeof UICanvasTypes.ANSWER>) {
  if (!display) return null;
  return <SpeechBubble text={display} style={styles.bubble} {...{ isUser, isSameSender, isPreviousMessage }} />;
}

const styles = StyleSheet.create({
  bubble: { maxWidth: USER_MESSAGE_MAX_WIDTH },
});
