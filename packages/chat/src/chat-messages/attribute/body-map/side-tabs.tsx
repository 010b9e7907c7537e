import { StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import type { BodySide } from '#/wire/src/messages/attribute';
import { Color } from '#/zelkui/src/color';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';

interface SideTabsProps {
  sides: BodySide[];
  shown: BodySide | undefined;
  labels: Partial<Record<BodySide, string>> | undefined;
  onChange: (side: BodySide) => void;
}

export function SideTabs({ sides, shown, labels, onChange }: SideTabsProps) {
  return (
    <View role="tablist" style={styles.row}>
      {sides.map((side) => (
        <Touchable
          key={side}
          testID={`location.segment.${side}`}
          accessibilityRole="tab"
          accessibilityState={{ selected: side === shown }}
          style={styles.tab}
          onPress={() => onChange(side)}
        >
          <Text typo={side === shown ? Typography.BodyWidgetTabSelected : Typography.BodyWidgetTab} align="center">
            {labels?.[side] || Container.getInstance(Ids.Content).getString(`locationcontrol.${side}`)}
          </Text>
          <View backgroundColor={side === shown ? Color.BrandPrimary : undefined} style={styles.bar} />
        </Touchable>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: Spacing.inCard },
  tab: { minWidth: 72, minHeight: 44, justifyContent: 'center', gap: Spacing.tight },
  bar: { height: 3, borderRadius: 2 },
});
