import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useReducedMotion } from 'react-native-reanimated';
import { useTheme } from 'styled-components/native';
import { Spacing } from '#/theme/src/spacing';
import { capitalizeFirstLetter } from '#/utils/src/text/capitalize-first-letter';
import { Color } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { titleCase } from '#/zelkui/src/style/title-case';
import { Text } from '#/zelkui/src/text/text';
import { Typography } from '#/zelkui/src/typography';

interface PriceRowProps {
  title?: string;
  line?: string;
  note?: string;
  /** Beside the title or under the notes. */
  children?: ReactNode;
  /** Nothing while it isn't known. */
  amount?: string;
}

/** What something costs: names at the start, the amount at the end, a thin rule below. */
export function PriceRow({ title, line, note, children, amount }: PriceRowProps) {
  const rule = { borderColor: colorFromTheme(useTheme(), Color.GeneralSubtle) };
  return (
    <View style={[styles.row, rule]}>
      <View style={styles.names}>
        {!!title && <Text typo={Typography.BodyMobileBold}>{title}</Text>}
        {!!line && <Text typo={Typography.BodyMobile}>{line}</Text>}
        {!!note && (
          <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>
            {note}
          </Text>
        )}
        {children}
      </View>
      <Amount>{amount}</Amount>
    </View>
  );
}

export function PriceHeader({ children }: { children: string }) {
  const rule = { borderColor: colorFromTheme(useTheme(), Color.GeneralSubtle) };
  return (
    <View style={[styles.row, styles.header, rule]}>
      <Text typo={Typography.InfoInfoBold} style={titleCase()}>
        {capitalizeFirstLetter(children)}
      </Text>
    </View>
  );
}

/** Comes in slowly, so that a changed price is noticed. */
export function Amount({ children }: { children: ReactNode }) {
  const isStill = useReducedMotion();
  return (
    <Animated.View
      style={isStill ? undefined : { animationName: { from: { opacity: 0 } }, animationDuration: '500ms' }}
    >
      <Text typo={Typography.H3Mobile}>{children}</Text>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: Spacing.betweenCards,
    paddingVertical: Spacing.betweenCards,
    borderBottomWidth: StyleSheet.hairlineWidth,
  },
  header: { justifyContent: 'flex-end' },
  names: { flexShrink: 1, gap: Spacing.tight },
});
