import { StyleSheet } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { View, type ViewProps } from '#/zelkui/src/view/view';

export const CHAT_CARD_RADIUS = 16;

/** A light card across the chat. Its shadow sets it off where the chat's ground is white too. */
export function ChatCard({ style, ...view }: ViewProps) {
  return <View backgroundColor={Color.BackgroundNotChat} style={[styles.card, style]} {...view} />;
}

const styles = StyleSheet.create({
  card: {
    width: '100%',
    marginTop: Spacing.margin,
    borderRadius: CHAT_CARD_RADIUS,
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.2)',
  },
});
