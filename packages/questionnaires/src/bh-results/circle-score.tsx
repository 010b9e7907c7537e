/*
 * Draws one score as an open ring with the figure and its severity inside, under a label that is a
 * button for more information. The ring is two paths of the same shape: a pale one over the whole
 * sweep, and above it a coloured one as long as the score's share of the maximum. All geometry is
 * in units of the view box, whose centre is 0, 0.
 */
import { arc } from 'd3-shape';
import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { useTheme } from 'styled-components/native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { Spacing } from '#/theme/src/spacing';
import { Color } from '#/zelkui/src/color';
import { Icon } from '#/zelkui/src/icon/icon';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';
import { Text } from '#/zelkui/src/text/text';
import { Touchable } from '#/zelkui/src/touchable/touchable';
import { Typography } from '#/zelkui/src/typography';

/** From the lower left over the top to the lower right: 70 parts of a circle of 94.25. */
const SWEEP = (2 * Math.PI * 70) / 94.25;
/**
 * The circumference here is 2π × 15 ≈ 94.25, the number SWEEP divides by, so the two must change
 * together. The sweep comes to about 4.67 radians, or 267 degrees.
 */
const RADIUS = 15;
/**
 * Half the thickness of the band, which thus runs from 13.75 to 16.25 and stays inside the view
 * box's 18.
 */
const CAP = 1.25;

interface CircleScoreProps {
  label?: string;
  /** The severity in words. */
  title?: string;
  score?: number;
  max?: number;
  onInfoPress: () => void;
}

/** One score on a gauge. */
export function CircleScore({ label, title, score = 0, max = 0, onInfoPress }: CircleScoreProps) {
  const content = Container.getInstance(Ids.Content);
  const description = content.getString('bh_results.gauge', undefined, {
    label,
    score,
    max,
    title,
  });
  return (
    <View style={styles.column}>
      <Touchable
        accessibilityRole="button"
        accessibilityLabel={`${label}: ${content.getString('common.more_info', '')}`}
        style={styles.label}
        onPress={onInfoPress}
      >
        <Text typo={Typography.BodyMobileBold}>{label}</Text>
        <Icon name="info" size={20} color={Color.TextSecondary} />
      </Touchable>
      <View accessible role="img" accessibilityLabel={description} style={styles.gauge}>
        <CircularProgress score={score} max={max} />
        <Text typo={Typography.H1Mobile}>
          {score}
          <Text typo={Typography.InfoInfo} color={Color.TextSecondary}>{`/${max}`}</Text>
        </Text>
        <Text typo={Typography.InfoInfo}>{title}</Text>
      </View>
    </View>
  );
}

function CircularProgress({ score, max }: { score: number; max: number }) {
  const theme = useTheme();
  // Each gauge needs an id of its own, or one could take its fill from another's gradient. useId
  // puts in punctuation that does not suit a url(#…) reference, so it is stripped.
  const gradient = `gauge${useId().replace(/\W/g, '')}`;
  // 9 of 21 gives 0.43 and 30 of 21 is cut to 1. A maximum of 0 gives 0 instead of a division by
  // zero.
  const ratio = max > 0 ? Math.min(1, Math.max(0, score / max)) : 0;
  return (
    <Svg viewBox="-18 -18 36 36" width="100%" height="100%" style={StyleSheet.absoluteFill}>
      <Defs>
        <LinearGradient id={gradient} gradientUnits="userSpaceOnUse" x1={RADIUS} y1="0" x2={-RADIUS} y2="0">
          <Stop offset="0" stopColor={colorFromTheme(theme, Color.VensaToastTextError)} />
          <Stop offset="1" stopColor={colorFromTheme(theme, Color.Blue80)} />
        </LinearGradient>
      </Defs>
      <Path d={band(1)} fill={colorFromTheme(theme, Color.GeneralSubtle)} />
      <Path d={band(ratio)} fill={`url(#${gradient})`} />
    </Svg>
  );
}

/** The round ends stand out beyond the share, so that a score of 0 is a dot. */
function band(share: number): string {
  // Angles count clockwise from the top, so starting at minus half the sweep leaves the gap at the
  // bottom. CAP / RADIUS is the angle of one round end, about 0.083. At share 0 the two ends alone
  // make a band 2.5 long and 2.5 thick, which is the dot.
  const start = -SWEEP / 2;
  const shape = {
    innerRadius: RADIUS - CAP,
    outerRadius: RADIUS + CAP,
    startAngle: start - CAP / RADIUS,
    endAngle: start + SWEEP * share + CAP / RADIUS,
  };
  return arc().cornerRadius(CAP)(shape) ?? '';
}

const styles = StyleSheet.create({
  column: { alignItems: 'center' },
  label: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: Spacing.tight },
  gauge: { width: 125, height: 120, alignItems: 'center', justifyContent: 'center' },
});
