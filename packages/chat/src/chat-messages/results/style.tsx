import type { ComponentProps } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import { useTheme } from 'styled-components/native';
import { contrast, VISIBLE } from '#/theme/src/palettes/contrast';
import { Spacing } from '#/theme/src/spacing';
import { Color, type ColorName } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text, type TextProps } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';
import { View } from '#/zelkui/src/view/view';

/** The widest that the report's column of cards gets. */
export const CARDS_WIDTH = 345;

const RANK_COLORS = [Color.BrandAccent2, Color.BrandAccent1Faded, Color.BrandTertiary];

/** The colour of a condition's place in its list. */
function getPercentageColor(itemIndex: number): ColorName {
  return RANK_COLORS[itemIndex] ?? Color.GeneralPlaceholder;
}

function toPercent(prob: number | undefined): number {
  return Math.round((prob ?? 0) * 100);
}

/** The look of a card that stands out from its ground. */
export function useRaisedCard(): ViewStyle {
  const theme = useTheme();
  return {
    backgroundColor: colorFromTheme(theme, Color.BackgroundNotChat),
    borderRadius: 6,
    boxShadow: `0 2px 10px ${colorFromTheme(theme, Color.IrrItemShadow, 0.14)}`,
  };
}

/** A raised card that is one button. */
export function RaisedCard({ onPress, style, ...rest }: RaisedCardProps) {
  return (
    <Touchable accessibilityRole="button" {...rest} onPress={() => onPress?.()} style={[useRaisedCard(), style]} />
  );
}

type RaisedCardProps = Omit<ComponentProps<typeof Touchable>, 'onPress'> & { onPress?: () => void };

/** The figure and its percent sign in the colour of their rank, unless that is too pale to be read on a card, or an alarm. */
export function Likelihood({ prob, itemIndex }: { prob: number | undefined; itemIndex: number }) {
  const theme = useTheme();
  const rank = getPercentageColor(itemIndex);
  const [ink, ground] = [rank, Color.BackgroundNotChat].map((name) => colorFromTheme(theme, name));
  const isPale = ink && ground && contrast(ink, ground) < VISIBLE;
  const color = isPale || rank === Color.BrandTertiary ? Color.GeneralPlaceholder : rank;
  return (
    <View style={styles.likelihood}>
      <Text typo={Typography.IrrLNumber} color={color}>
        {toPercent(prob)}
      </Text>
      <Text typo={Typography.IrrPercentage} color={color}>
        %
      </Text>
    </View>
  );
}

export function ItemTitle(props: TextProps) {
  return <Text typo={Typography.BodyMobileBold} numberOfLines={2} style={styles.title} {...props} />;
}

export function PlmDescription(props: TextProps) {
  return <Text typo={Typography.InfoInfo} color={Color.TextSecondary} numberOfLines={2} {...props} />;
}

export function ActionText(props: TextProps) {
  return <Text typo={Typography.SystemMedium} color={Color.BrandPrimary} align="center" {...props} />;
}

export function AlertIcon({ accessibilityLabel }: { accessibilityLabel?: string }) {
  return <Icon name="AlertIRR" size={18} accessibilityLabel={accessibilityLabel} />;
}

export function ChevronIcon({ color = Color.TextSecondary }: { color?: ColorName }) {
  return <Icon name="chevron" size={20} flipRTL color={color} />;
}

export function HRSeparator() {
  return <View height={1} backgroundColor={Color.GeneralSubtle} />;
}

/** A condition's row: the parts side by side, of which the middle one takes the room. */
export const rowStyles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.betweenCards },
  middle: { flex: 1 },
  padded: { gap: Spacing.betweenCards, padding: Spacing.inCard },
});

const styles = StyleSheet.create({
  likelihood: { minWidth: 64, flexDirection: 'row', alignItems: 'baseline', justifyContent: 'center' },
  title: { flexShrink: 1 },
});
