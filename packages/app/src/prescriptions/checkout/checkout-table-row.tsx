import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTheme } from 'styled-components/native';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';

interface CheckoutTableRowProps {
  title?: string;
  subtitle?: string;
  buttonTitle?: string;
  onEditPress?: () => void;
  iconName?: string;
  /** The whole row asks for what is missing. */
  titleOnly?: boolean;
  /** It can't be answered now. */
  disabled?: boolean;
  /** Stands in place of the button. */
  children?: ReactNode;
}

/** What the checkout needs to know, such as the pharmacy or the card, with a way to change it. */
export function CheckoutTableRow(props: CheckoutTableRowProps) {
  const { title, subtitle, buttonTitle, onEditPress, iconName, titleOnly, disabled, children } = props;
  const border = { borderColor: colorFromTheme(useTheme(), Color.GeneralSubtle) };
  if (titleOnly) {
    return (
      <Touchable
        accessibilityRole="button"
        disabled={disabled}
        style={[styles.row, styles.call, border, disabled && styles.disabled]}
        onPress={onEditPress}
      >
        <Text typo={Typography.BodyMobileBold} color={Color.ButtonBlueText} align="center">
          {title}
        </Text>
      </Touchable>
    );
  }
  return (
    <View style={[styles.row, border]}>
      {iconName && <Icon name={iconName} size={24} />}
      <View style={styles.texts}>
        <Text typo={Typography.BodyMobileBold}>{title}</Text>
        {!!subtitle && (
          <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
            {subtitle}
          </Text>
        )}
      </View>
      {children ?? (
        <Touchable
          accessibilityRole="button"
          accessibilityLabel={`${buttonTitle}, ${title}`}
          hitSlop={12}
          onPress={onEditPress}
        >
          <Text typo={Typography.InfoInfo} color={Color.ButtonBlueText}>
            {buttonTitle}
          </Text>
        </Touchable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.betweenCards,
    minHeight: 56,
    padding: Spacing.inCard,
    borderWidth: 1,
    borderRadius: 8,
  },
  call: { justifyContent: 'center' },
  disabled: { opacity: 0.3 },
  texts: { flex: 1, gap: Spacing.tight },
});
