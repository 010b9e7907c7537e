import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { useTheme } from 'styled-components/native';
import { layoutDirection } from '#/platform/src/layout-direction';
import type { ColorName } from '#/zelkui/src/color';
import { colorFromTheme } from '#/zelkui/src/style/color-from-theme';

/** A colour, and its place from 0 to 1, counted from the side where lines begin. */
export type ColorStop = [place: number, color: ColorName];

export function GradientBar({ stops }: { stops: ColorStop[] }) {
  // In a browser all drawings share one space of names.
  const id = useId();
  const theme = useTheme();
  const start = layoutDirection.isRTL() ? 1 : 0;
  return (
    <View style={styles.bar}>
      <Svg width="100%" height="100%">
        <Defs>
          <LinearGradient id={id} x1={start} y1={0} x2={1 - start} y2={0}>
            {stops.map(([place, color]) => (
              <Stop key={`${place} ${color}`} offset={place} stopColor={colorFromTheme(theme, color)} />
            ))}
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill={`url(#${id})`} />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ bar: { height: 10, marginVertical: 10, borderRadius: 6, overflow: 'hidden' } });
