import { StyleSheet } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable, type TouchableProps } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';

interface SearchButtonProps extends Omit<TouchableProps, 'children'> {
  placeholder: string | undefined;
  isSmall?: boolean;
}

/** Looks like a search field, and opens the screen on which one can type. */
export function SearchButton({ placeholder, isSmall = false, style, ...rest }: SearchButtonProps) {
  const theme = useTheme();
  const colors = {
    backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat),
    borderColor: colorFromTheme(theme, Color.GeneralPlaceholder),
  };
  return (
    <Touchable
      accessibilityRole="button"
      accessibilityLabel={placeholder}
      hitSlop={5}
      style={[styles.field, isSmall && styles.small, colors, style]}
      {...rest}
    >
      <Icon name="magnifyingGlass" size={isSmall ? 16 : 20} color={Color.TextSecondary} />
      <Text
        typo={isSmall ? Typography.InfoInfo : Typography.BodyMobile}
        color={Color.SearchPlaceholder}
        numberOfLines={1}
        style={styles.placeholder}
      >
        {placeholder}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.inGroup,
    minHeight: 50,
    paddingHorizontal: Spacing.inCard,
    borderWidth: 1,
    borderRadius: 25,
  },
  small: { alignSelf: 'center', width: 305, maxWidth: '100%', minHeight: 34 },
  placeholder: { flex: 1 },
});
