import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { controlBorder } from '#/zelkui/src/style/control-border';
import { getEditionLook } from '#/zelkui/src/style/edition-look';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { CheckmarkIcon } from '#/zelkui/src/vector-icons/checkmark-icon';

interface SlotPillProps {
  label: string;
  isSelected: boolean;
  onPress: () => void;
  accessibilityLabel?: string;
}

/** A time that can be chosen, and let go of by a second press. */
export function SlotPill({ label, isSelected, onPress, accessibilityLabel = label }: SlotPillProps) {
  const theme = useTheme();
  return (
    <Touchable
      accessible
      accessibilityRole="checkbox"
      accessibilityState={{ checked: isSelected }}
      accessibilityLabel={accessibilityLabel}
      hitSlop={4}
      style={[styles.pill, { borderColor: controlBorder(theme) }]}
      onPress={onPress}
    >
      <CheckCircle isChecked={isSelected} size={20} />
      <Text typo={Typography.ButtonLabel} color={Color.Neutral_20}>
        {label}
      </Text>
    </Touchable>
  );
}

export function CheckCircle({ isChecked, size }: { isChecked: boolean; size: number }) {
  const theme = useTheme();
  const look = isChecked
    ? { backgroundColor: colorFromTheme(theme, Color.PillCheckbox) }
    : { borderWidth: 1, borderColor: getEditionLook().slots.hasBlackCircles ? 'black' : controlBorder(theme) };
  return (
    <View style={[styles.circle, { width: size, height: size, borderRadius: size / 2 }, look]}>
      {isChecked && <CheckmarkIcon size={size * 0.7} stroke={colorFromTheme(theme, Color.VensaBlue15)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 36,
    paddingStart: 8,
    paddingEnd: 12,
    borderRadius: 32,
    borderWidth: 1,
  },
  circle: { alignItems: 'center', justifyContent: 'center' },
});
