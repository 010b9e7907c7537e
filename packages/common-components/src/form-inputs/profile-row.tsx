import type { ComponentType } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';

interface ProfileRowProps {
  title: string | undefined;
  IconComponent?: ComponentType<{ fill?: string; style?: StyleProp<ViewStyle> }>;
  onPress?: () => void;
  testId?: string;
}

/** An entry of the profile's menu. */
export function ProfileRow({ title, IconComponent, onPress, testId }: ProfileRowProps) {
  const theme = useTheme();
  return (
    <Touchable
      testID={testId}
      accessibilityLabel={title}
      accessibilityRole={onPress ? 'button' : 'none'}
      style={[styles.row, { borderColor: colorFromTheme(theme, Color.GeneralSubtle) }]}
      onPress={onPress}
    >
      {IconComponent && <IconComponent fill={colorFromTheme(theme, Color.chatItemCta)} style={styles.icon} />}
      <Text typo={Typography.WebBody} style={styles.title}>
        {title}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.inCard, minHeight: 56, borderBottomWidth: 1 },
  icon: { width: 24, height: 24 },
  title: { flex: 1, fontSize: 17 },
});
