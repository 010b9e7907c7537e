import { Image, StyleSheet } from 'react-native';
import { ChatBubble } from '#/common-components/src/chat-bubble/chat-bubble';
import { NavService } from '#/navigation/src/nav-service';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';
import type { BubbleProps } from '../../chat-infra/messages/bubble-props';
import type { UICanvasTypes } from '../../constants';
import { MessageStatusIndicator } from '../text/message-status-indicator';

const SIDE = 200;

/** Veiled, so that nobody sees a medical photo over the member's shoulder. */
export function PhotoMessage(props: BubbleProps<typeof UICanvasTypes.PHOTO>) {
  const { signedUrl: url, tapText, isPreviousMessage } = props;
  const content = Container.getInstance(Ids.Content);
  const headerTitle = props.headerTitle || content.getString('zelkmd.portal.common.photo');
  return (
    <ChatBubble
      isUser
      isSameSender
      isPreviousMessage={isPreviousMessage}
      style={[styles.bubble, !props.isUser && styles.toEnd]}
    >
      <Image source={{ uri: url }} resizeMode="cover" aria-hidden style={StyleSheet.absoluteFill} />
      <View backgroundColor={Color.BackgroundNotChat} style={styles.veil} />
      <Touchable
        accessibilityRole="button"
        style={styles.tapArea}
        onPress={() => NavService.navigate(Routes.FullScreenImage, { url, headerTitle })}
      >
        <Text typo={Typography.SystemMedium} color={Color.ButtonBlueText} align="center">
          {tapText || content.getString('zelkmd.chat.photo_message.tap_to_view', 'tap to view')}
        </Text>
      </Touchable>
      <View style={styles.status}>
        <MessageStatusIndicator message={props} isUser />
      </View>
    </ChatBubble>
  );
}

const styles = StyleSheet.create({
  bubble: { width: SIDE, height: SIDE, paddingVertical: 0, paddingHorizontal: 0, overflow: 'hidden' },
  toEnd: { marginStart: 'auto' },
  veil: { ...StyleSheet.absoluteFill, opacity: 0.9 },
  tapArea: { flex: 4, alignItems: 'center', justifyContent: 'center', paddingTop: 30 },
  status: { flex: 1, paddingEnd: Spacing.margin },
});
