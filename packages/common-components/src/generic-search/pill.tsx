import { StyleSheet, type ViewStyle } from 'react-native';
import { useTheme } from 'styled-components/native';
import type { IconName } from '#/theme/src/icons/shared-icons';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable, type TouchableProps } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';

interface PillProps extends Omit<TouchableProps, 'children'> {
  title: string | undefined;
  icon?: IconName;
}

/** A short text in a capsule. Without `onPress` it only shows. */
export function Pill({ title, icon, style, ...rest }: PillProps) {
  const theme = useTheme();
  const colors = {
    backgroundColor: colorFromTheme(theme, Color.FocusBkg),
    borderColor: colorFromTheme(theme, Color.GeneralSubtle),
  };
  return (
    <Touchable
      accessible
      accessibilityRole={rest.onPress ? 'button' : undefined}
      activeOpacity={rest.onPress ? 0.6 : 1}
      hitSlop={5}
      style={[styles.pill, colors, style]}
      {...rest}
    >
      <Text typo={Typography.InfoInfoBold} numberOfLines={1} ellipsizeMode="tail" style={styles.title}>
        {title}
      </Text>
      {icon && <Icon name={icon} size={16} color={Color.TextGeneral} />}
    </Touchable>
  );
}

export const pillRows: ViewStyle = { flexDirection: 'row', flexWrap: 'wrap', columnGap: Spacing.inGroup, rowGap: 10 };

const styles = StyleSheet.create({
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.tight,
    maxWidth: '100%',
    minHeight: 34,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderRadius: 17,
  },
  title: { flexShrink: 1 },
});
