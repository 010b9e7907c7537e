import { StyleSheet, View } from 'react-native';
import { SpeechBubble } from '#/common-components/src/chat-bubble/speech-bubble';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Markdown } from '#/zelkui/src/markdown/markdown';
import { Typography } from '#/zelkui/src/typography';
import type { BubbleProps } from '../../chat-infra/messages/bubble-props';
import { type UICanvasTypes, ZELK_MESSAGE_MAX_WIDTH } from '../../constants';

export function WarningText({
  title,
  body,
  isSameSender,
  isPreviousMessage,
}: BubbleProps<typeof UICanvasTypes.WARNING>) {
  const renderTitle = () => (
    <View style={styles.titleRow}>
      <Icon name="WarningCircle" color={Color.VensaTextError} />
      <View style={styles.title}>
        <Markdown typo={Typography.SystemLabelBold}>{title}</Markdown>
      </View>
    </View>
  );
  return (
    <SpeechBubble isWarning text={body} style={styles.bubble} {...{ renderTitle, isSameSender, isPreviousMessage }} />
  );
}

const styles = StyleSheet.create({
  bubble: { maxWidth: ZELK_MESSAGE_MAX_WIDTH },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 15, marginBottom: 15 },
  title: { flexShrink: 1 },
});
