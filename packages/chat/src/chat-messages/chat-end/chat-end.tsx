import { StyleSheet, View } from 'react-native';
import { Spacing } from '#/theme/src/spacing';
import type { BubbleProps } from '../../chat-infra/messages/bubble-props';
import type { UICanvasTypes } from '../../constants';
import { AlphaConditionItem } from '../results/conditions/alpha-condition-item';

/** The condition that a chat ends in, which opens its page. */
export function ChatEnd({ itemData }: BubbleProps<typeof UICanvasTypes.CHAT_END>) {
  return (
    <View style={styles.row}>
      <AlphaConditionItem itemData={itemData} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flex: 1, marginTop: Spacing.margin, marginBottom: Spacing.inGroup } });
