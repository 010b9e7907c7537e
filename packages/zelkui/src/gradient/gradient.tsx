import { useId } from 'react';
import { StyleSheet } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';

const ends = { down: { x2: 0, y2: 1 }, across: { x2: 1, y2: 0 }, diagonal: { x2: 1, y2: 1 } } as const;

interface GradientProps {
  from?: string;
  to?: string;
  direction?: keyof typeof ends;
}

/** Fills the view that it is drawn in. */
export function Gradient({ from, to, direction = 'down' }: GradientProps) {
  // In a browser all drawings share one space of names.
  const id = useId();
  return (
    <Svg width="100%" height="100%" style={StyleSheet.absoluteFill}>
      <Defs>
        <LinearGradient id={id} x1={0} y1={0} {...ends[direction]}>
          <Stop offset={0} stopColor={from} />
          <Stop offset={1} stopColor={to} />
        </LinearGradient>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
}
