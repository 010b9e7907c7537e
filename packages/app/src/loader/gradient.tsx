import { StyleSheet } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';

interface GradientProps {
  from: string;
  to: string;
  /** From the top left corner to the bottom right one, instead of from top to bottom. */
  isDiagonal?: boolean;
}

/** Fills the view that it is drawn in. */
export function Gradient({ from, to, isDiagonal = false }: GradientProps) {
  return (
    <Svg width="100%" height="100%" style={StyleSheet.absoluteFill}>
      <Defs>
        <LinearGradient id="ground" x1="0" y1="0" x2={isDiagonal ? '1' : '0'} y2="1">
          <Stop offset="0" stopColor={from} />
          <Stop offset="1" stopColor={to} />
        </LinearGradient>
      </Defs>
      <Rect width="100%" height="100%" fill="url(#ground)" />
    </Svg>
  );
}
