import { StyleSheet, View } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { Card } from '#/zelkui/src/card/card';
import type { BubbleProps } from '../../chat-infra/messages/bubble-props';
import type { UICanvasTypes } from '../../constants';

/** The condition that a chat ends in, which opens its page. */
export function ChatEnd({ itemData }: BubbleProps<typeof UICanvasTypes.CHAT_END>) {
  return (
    <View style={styles.row}>
      <Card title={itemData.name} onPress={() => NavService.navigate(Routes.PttPtv, itemData)} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, marginTop: Spacing.margin },
});
