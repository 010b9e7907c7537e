import type { ViewStyle } from 'react-native';
import { Spacing } from '#/theme/src/spacing';

/** A card across the conversation. Its shadow sets it off where the chat is white. */
export const cardInChat: ViewStyle = {
  flex: 1,
  marginVertical: Spacing.betweenCards,
  borderRadius: 12,
  boxShadow: '0 1px 6px rgba(0, 0, 0, 0.18)',
};
