import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';
import { ClearButton } from './clear-button';

interface ClosingHeaderProps {
  title: string | undefined;
  isCentered?: boolean;
  closeLabel: string | undefined;
  onClose: () => void;
}

/** The header of a screen on which something is picked: its title, and the cross that leaves it. */
export function ClosingHeader({ title, isCentered = false, closeLabel, onClose }: ClosingHeaderProps) {
  return (
    <View
      style={[styles.header, isCentered && styles.centered, { borderColor: colorFromTheme(useTheme(), Color.Gray80) }]}
    >
      <Text
        accessibilityRole="header"
        typo={Typography.H3Mobile}
        align={isCentered ? 'center' : 'left'}
        style={styles.title}
      >
        {title}
      </Text>
      <ClearButton accessibilityLabel={closeLabel} onPress={onClose} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 58,
    paddingStart: Spacing.margin,
    paddingEnd: 10,
    borderBottomWidth: 1,
  },
  // As much room before the title as the cross takes after it.
  centered: { paddingStart: 54 },
  title: { flex: 1 },
});
