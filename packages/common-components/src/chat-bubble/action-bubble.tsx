/*
 * Draws a chat bubble that is pressed as a whole, with an optional picture, a title and an
 * underlined action text. Title and action arrive as content keys and are looked up during the
 * render. The touchable around the bubble carries the role, the label and the handler, so the
 * underlined text needs no handler of its own.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import type { ContentImage } from '#/services/src/contracts/content';
import { Ids } from '#/services/src/ids';
import { runtimeKey } from '#/services/src/runtime-key';
import { Spacing } from '#/theme/src/spacing';
import { shortLabel } from '#/zelkui/src/accessibility/short-label';
import { Color } from '#/zelkui/src/color';
import { Svg } from '#/zelkui/src/svg/svg';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { ChatBubble } from './chat-bubble';

interface ActionBubbleProps {
  /** A content key, as is the button's `code`. */
  title: string;
  /**
   * `memo` compares props by identity, so a new object here, or a new `onPress`, renders the
   * bubble again even if the content is equal.
   */
  button: { code: string };
  imageData?: ContentImage;
  onPress: () => void;
  testID?: string;
}

/** A bubble of the interviewer that is one button. */
export const ActionBubble = memo(function ActionBubble({ title, button, imageData, ...touch }: ActionBubbleProps) {
  const content = Container.getInstance(Ids.Content);
  // Looked up once because it is used twice: in full as the visible title, and through
  // `shortLabel` for screen readers.
  const text = content.getString(runtimeKey(title), '');
  return (
    <Touchable
      accessible
      accessibilityRole="button"
      accessibilityLabel={shortLabel(text)}
      style={styles.wide}
      {...touch}
    >
      <ChatBubble style={[styles.wide, styles.bubble]}>
        {imageData && (
          <Svg source={{ uri: imageData.url }} style={{ width: imageData.width, height: imageData.height }} />
        )}
        <Text typo={Typography.WebInfoBold} color={Color.ChatZelkText} style={styles.title}>
          {text}
        </Text>
        <Text typo={Typography.WebLabelBold} color={Color.GeneralActionInverse} underline>
          {content.getString(runtimeKey(button.code))}
        </Text>
      </ChatBubble>
    </Touchable>
  );
});

/**
 * `wide` is needed on the touchable and on the bubble, because a `ChatBubble` otherwise aligns
 * itself to one side and doesn't fill its parent.
 */
const styles = StyleSheet.create({
  wide: { width: '100%' },
  bubble: { flexDirection: 'row', alignItems: 'center', gap: Spacing.betweenCards, paddingHorizontal: Spacing.margin },
  title: { flex: 1 },
});
