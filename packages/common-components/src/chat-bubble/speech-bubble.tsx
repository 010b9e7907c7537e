import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Color } from '#/zelkui/src/color';
import { Markdown, type MarkdownProps } from '#/zelkui/src/markdown/markdown';
import { Typography } from '#/zelkui/src/typography';
import { BUBBLE_PADDING_HORIZONTAL, BUBBLE_PADDING_VERTICAL, ChatBubble, type ChatBubbleProps } from './chat-bubble';

export interface SpeechBubbleProps
  extends ChatBubbleProps,
    Pick<
      MarkdownProps,
      'writer' | 'labelLink' | 'linkColor' | 'strongColor' | 'typo' | 'linkContentType' | 'selectedIntents'
    > {
  /** Markdown, unless somebody has written it. Without a text there is no bubble; an empty one gives a bubble for the children alone. */
  text?: string;
  renderTitle?: () => ReactNode;
  messageId?: string;
  /** Lets a picture reach the bubble's sides and its lower edge. */
  noPaddingToChildren?: boolean;
}

export const SpeechBubble = memo(function SpeechBubble({
  text,
  renderTitle,
  messageId,
  writer,
  labelLink,
  linkColor,
  strongColor,
  typo = Typography.SpeechZelk,
  linkContentType,
  selectedIntents,
  noPaddingToChildren,
  children,
  ...bubble
}: SpeechBubbleProps) {
  if (text === undefined || text === null) return null;
  return (
    <ChatBubble {...bubble}>
      {renderTitle?.()}
      <Markdown
        testID={messageId ? `markdown_${messageId}` : 'markdown'}
        color={bubble.isUser || bubble.isWarning ? Color.ChatUserText : Color.ChatZelkText}
        // The member has chosen the words, or typed them.
        writer={writer ?? (bubble.isUser ? 'unknown' : undefined)}
        {...{ labelLink, linkColor, strongColor, typo, linkContentType, selectedIntents }}
      >
        {text}
      </Markdown>
      {noPaddingToChildren ? (
        <View testID="speech_bubble.children.container" style={styles.toEdges}>
          {children}
        </View>
      ) : (
        children
      )}
    </ChatBubble>
  );
});

const styles = StyleSheet.create({
  toEdges: { marginHorizontal: -BUBBLE_PADDING_HORIZONTAL, marginBottom: -BUBBLE_PADDING_VERTICAL },
});
