/*
 * The plant sways in a layer between two still ones, the sun behind it and the ground before it.
 * The ground comes last on purpose, since it covers the foot of the stem.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { Circle, Ellipse, G, Path } from 'react-native-svg';
import { MovingView } from '#/zelkui/src/moving-view/moving-view';
import { useReducedMotion } from '#/zelkui/src/moving-view/use-reduced-motion';
import { Sheet } from './sheet';

/** Place of the leaf's foot, its direction, its size and its colour. */
const leaves = [
  [-2, -44, -66, 0.8, '#023264'],
  [-2, -40, 64, 0.84, '#A6D5EF'],
  [-1, -120, -52, 1, '#0078C9'],
  [-1, -110, 50, 1, '#023264'],
  [4, -200, 0, 1, '#FF5A00'],
] as const;

/**
 * One way takes the 4 seconds set below, so a full sway there and back takes 8.
 */
const swaying = { from: { transform: [{ rotate: '-2deg' }] }, to: { transform: [{ rotate: '2deg' }] } } as const;

/** A young plant in the morning sun. */
export function Growth(props: ViewProps) {
  // The plant turns about the bottom of the view, a little below the stem's foot at 386 of 400, so
  // the foot shifts slightly, under the ellipse. Leaves are drawn upright from their foot, then
  // scaled, turned and moved; the top one ends at 386 - 200 - 140 = 46. A leaf's direction is its
  // key and must be unique.
  const isStill = useReducedMotion();
  return (
    <View {...props}>
      <Sheet>
        <Circle cx={195} cy={184} r={128} fill="#FFFFFF" fillOpacity={0.6} />
        <Circle cx={195} cy={184} r={88} fill="#FFFFFF" />
      </Sheet>
      <MovingView
        style={[
          StyleSheet.absoluteFill,
          { transformOrigin: 'bottom' },
          !isStill && {
            animationName: swaying,
            animationDuration: '4s',
            animationTimingFunction: 'ease-in-out',
            animationIterationCount: 'infinite',
            animationDirection: 'alternate',
          },
        ]}
      >
        <Sheet>
          <G transform="translate(195 386)">
            <Path d="M0 0C-4-60-2-120 4-210" fill="none" stroke="#023264" strokeWidth={6} strokeLinecap="round" />
            {leaves.map(([x, y, direction, size, color]) => (
              <G key={direction} transform={`translate(${x} ${y}) rotate(${direction}) scale(${size})`}>
                <Path d="M0 0C-34-26-40-86 0-140C40-86 34-26 0 0Z" fill={color} />
                <Path d="M0 0V-96" stroke="#FFFFFF" strokeOpacity={0.5} strokeWidth={3} strokeLinecap="round" />
              </G>
            ))}
          </G>
        </Sheet>
      </MovingView>
      <Sheet>
        <Ellipse cx={195} cy={386} rx={84} ry={12} fill="#A6D5EF" />
      </Sheet>
    </View>
  );
}
