import { StyleSheet, View } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import { Icon } from '#/zelkui/src/icon/icon';
import type { BubbleProps } from '../../chat-infra/messages/bubble-props';
import type { UICanvasTypes } from '../../constants';
import { colorOverChat } from '../../utils/color-over-chat';

export function ChatIcon({ name }: BubbleProps<typeof UICanvasTypes.CHAT_ICON>) {
  const color = colorOverChat();
  if (!name) return null;
  return (
    <View style={styles.row}>
      <Icon name={name} color={color} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, alignItems: 'center', marginTop: Spacing.margin },
});
