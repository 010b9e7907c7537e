/*
 * Draws ornaments and lists them as icon entries. Rings and Sprig do the drawing, and small
 * wrappers fix the colour or the mirroring, because an entry's source is given PictureProps only.
 * Apart from the white rings, the colours come from the current theme.
 */
import Svg, { Circle, G, Path } from 'react-native-svg';
import { useTheme } from 'styled-components/native';
import type { IconTable, PictureProps } from './icon-entry';

/** Shapes that stand behind or beside a text and carry no meaning. */
export const decorations = {
  zidiruHeaderBackgroundIcon: { source: PaleRings, size: [225, 225] },
  headerBackgroundRight: { source: WhiteRings, size: [160, 160] },
  PLMDecorationLeft: { source: Sprig, size: [48, 64] },
  PLMDecorationRight: { source: MirroredSprig, size: [48, 64] },
  ribbon: { source: Ribbon, size: [140, 32], orientation: 'right' },
} satisfies IconTable;

function PaleRings(props: PictureProps) {
  // The color stands after the spread, so one passed by the caller cannot replace it.
  return <Rings {...props} color={useTheme().zelkui_colors.button_blue_text} />;
}

function WhiteRings(props: PictureProps) {
  return <Rings {...props} color="#FFFFFF" />;
}

/**
 * The four circles share a centre near the top right corner and run past both edges there. Radii
 * grow by 30 and strokes are 16 wide, which leaves gaps of 14, while the opacity falls from 0.26
 * for the smallest to 0.08 for the largest.
 */
function Rings({ color, ...rest }: PictureProps) {
  return (
    <Svg viewBox="0 0 160 160" {...rest}>
      {[36, 66, 96, 126].map((radius, index) => (
        <Circle
          key={radius}
          cx={136}
          cy={24}
          r={radius}
          fill="none"
          stroke={color}
          strokeWidth={16}
          strokeOpacity={0.26 - index * 0.06}
        />
      ))}
    </Svg>
  );
}

/**
 * Mirroring flips the drawing about x = 0 and then moves it right by 48, the width of the viewBox:
 * a point at x = 10 goes to -10 and lands at 38. Without the move it would lie outside the view.
 */
function Sprig({ isMirrored, ...rest }: PictureProps & { isMirrored?: boolean }) {
  const { zelkui_colors: colors } = useTheme();
  return (
    <Svg viewBox="0 0 48 64" {...rest}>
      <G transform={isMirrored ? 'translate(48 0) scale(-1 1)' : undefined}>
        <Path
          d="M10 64C12 44 18 28 32 12"
          fill="none"
          stroke={colors.text_link}
          strokeWidth={1.8}
          strokeLinecap="round"
        />
        <Path
          d="M32 12c2-6 6-9 12-10 0 7-4 11-12 10ZM22 28c0-8-4-13-12-15 0 9 4 14 12 15ZM17 40c6-5 13-6 21-2-7 7-14 8-21 2Z"
          fill={colors.background_light}
          stroke={colors.text_link}
          strokeWidth={1.4}
          strokeLinejoin="round"
        />
      </G>
    </Svg>
  );
}

function MirroredSprig(props: PictureProps) {
  return <Sprig isMirrored {...props} />;
}

/**
 * The right edge runs from x = 136 in to 126 and back out, which cuts the notch.
 */
function Ribbon(props: PictureProps) {
  return (
    <Svg viewBox="0 0 140 32" {...props}>
      <Path d="M0 4a4 4 0 0 1 4-4h132l-10 16 10 16H4a4 4 0 0 1-4-4V4Z" fill={useTheme().zelkui_colors.yellow_90} />
    </Svg>
  );
}
