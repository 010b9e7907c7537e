import { StyleSheet, View } from 'react-native';
import { NavService } from '#/navigation/src/nav-service';
import { Routes } from '#/services/src/routes';
import { Spacing } from '#/theme/src/spacing';
import { Card } from '#/zelkui/src/card/card';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import type { BubbleProps } from '../../chat-infra/messages/bubble-props';
import type { UICanvasTypes } from '../../constants';

/** The condition that a chat ends in, which opens its page. */
export function ChatEnd({ itemData }: BubbleProps<typeof UICanvasTypes.CHAT_END>) {
  const { name, ...params } = itemData;
  return (
    <View style={styles.row}>
      <Card onPress={() => NavService.navigate(Routes.PttPtv, { ...params, condition: name })}>
        <View style={styles.item}>
          <Text typo={Typography.BodyMobileBold} style={styles.name}>
            {name}
          </Text>
          <Icon name="chevron" size={20} flipRTL color={Color.TextSecondary} />
        </View>
      </Card>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, marginTop: Spacing.margin },
  item: { flexDirection: 'row', alignItems: 'center', gap: Spacing.inGroup },
  name: { flex: 1 },
});
