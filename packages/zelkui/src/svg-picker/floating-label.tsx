import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Color } from '../color';
import { colorFromTheme } from '../style/color-from-theme';
import { Text } from '../text/text';
import { Touchable } from '../touchable/touchable';
import { Typography } from '../typography';
import { View as KitView } from '../view/view';
import type { BodyLabel } from './body-label';
import { WIDTH_OF_LABEL } from './label-side';

interface FloatingLabelProps extends BodyLabel {
  /** The point that the label names. */
  x: number;
  y: number;
  containerWidth: number;
  /** Of the point. */
  isRight: boolean;
  onPress: () => void;
}

const TOUCH_AREA = { top: 10, bottom: 10 };

/** A bubble with a line to the point that it names. */
export function FloatingLabel({ id, label, selected, x, y, containerWidth, isRight, onPress }: FloatingLabelProps) {
  const borderColor = colorFromTheme(useTheme(), Color.BrandPrimary);
  const place = isRight
    ? ({ left: x, maxWidth: containerWidth - x, flexDirection: 'row-reverse' } as const)
    : ({ right: containerWidth - x, maxWidth: x, flexDirection: 'row' } as const);
  return (
    <View
      pointerEvents="box-none"
      style={[styles.row, place, { top: y - 10, minWidth: containerWidth * WIDTH_OF_LABEL }]}
    >
      <Touchable
        activeOpacity={1}
        accessibilityRole="button"
        accessibilityState={{ selected }}
        hitSlop={TOUCH_AREA}
        testID={`location.label.${id}`}
        onPress={onPress}
        style={styles.label}
      >
        <KitView
          backgroundColor={selected ? Color.ChatZelkBubble : Color.ChatUserBubble}
          style={[styles.bubble, { borderColor }]}
        >
          <Text typo={Typography.SystemInfo} color={selected ? Color.ChatZelkText : Color.ChatUserText}>
            {label}
          </Text>
        </KitView>
      </Touchable>
      {/* A press on the line or the dot is meant for the area below them. */}
      <KitView pointerEvents="none" backgroundColor={Color.BrandPrimary} flex={1} height={2} style={styles.line} />
      <KitView pointerEvents="none" backgroundColor={Color.GeneralAlert} width={6} height={6} borderRadius={3} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { position: 'absolute', alignItems: 'center' },
  label: { flexShrink: 1 },
  line: { minWidth: 8 },
  bubble: { borderRadius: 14, borderWidth: 2, paddingHorizontal: 14, paddingVertical: 3 },
});
