import { StyleSheet } from 'react-native';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { RecoveryPage } from '#/wire/src/ptt';
import { Color } from '#/zelkui/src/color';
import { View } from '#/zelkui/src/view/view';
import { type ColorStop, GradientBar } from '../../blocks/gradient-bar';
import { SmallText } from '../../blocks/text-roles';
import { calculateLocations, LAST_STEP, stepsOf } from './time-scale';

const STEPS = ['hours', 'days', 'weeks', 'months', 'years', 'lifetime'] as const;

interface TimelineProps extends Pick<RecoveryPage, (typeof STEPS)[number] | 'position'> {
  range: number[];
  /** Marks `position` on the bar. */
  enableSlider?: boolean;
}

/** How long recovery takes, as a coloured band on a scale from hours to a lifetime. */
export function Timeline(props: TimelineProps) {
  const { range, position, enableSlider = false } = props;
  return (
    <View accessible role="img" aria-label={describe(props)} style={styles.timeline}>
      <GradientBar stops={decideColors(range)} />
      {enableSlider && position !== undefined && (
        <View style={styles.track}>
          <View
            backgroundColor={Color.BackgroundChat}
            style={[styles.slider, { start: `${(position * 100) / LAST_STEP}%` }]}
          />
        </View>
      )}
      <View flexDirection="row" justifyContent="space-between">
        {STEPS.map((step) => (
          <SmallText key={step} allowFontScaling={false}>
            {props[step]}
          </SmallText>
        ))}
      </View>
    </View>
  );
}

function decideColors(range: number[]): ColorStop[] {
  const [from, to] = calculateLocations(range);
  // A gradient goes on in its outermost colours to both ends.
  return [
    [from, Color.GeneralSubtle],
    [from, Color.BrandPrimary],
    [to, Color.BrandPrimary],
    [to, Color.GeneralSubtle],
  ];
}

function describe(props: TimelineProps): string {
  const content = Container.getInstance(Ids.Content);
  const labels = STEPS.map((step) => props[step]);
  const [from, to] = stepsOf(props.range).map((step) => labels[Math.round(step)]);
  return from === to
    ? content.getString('ptt.chart.recovery', '', { from })
    : content.getString('ptt.chart.recovery_range', '', { from, to });
}

const styles = StyleSheet.create({
  timeline: { marginTop: 25 },
  track: { position: 'absolute', top: 0, bottom: 0, start: 18, end: 30 },
  slider: { position: 'absolute', width: 8, height: 30, borderRadius: 6 },
});
