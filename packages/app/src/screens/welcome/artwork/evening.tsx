/*
 * An evening landscape is painted in two drawings, one over the other. The lower one stretches a
 * gradient over the whole box, whatever its shape. The upper one holds stars, sun, hills and house
 * in units of 390 by 470 and is scaled until it covers the box.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import Svg, { Circle, Defs, G, LinearGradient, Path, Rect, Stop } from 'react-native-svg';

/** Colours for what lies around the picture: above it the sky, below it the nearest hill, which ends in the dark. */
export const SKY = '#124054';
/**
 * The nearest hill is filled with this too, so an area below the picture in the same colour
 * continues it without a seam.
 */
export const HILL = '#0E3040';
export const NIGHT = '#1C1A17';

/**
 * The x of a star is also its key, so no two may share one. The radius goes round by index: 1.2,
 * 1.5, 1.8, then 1.2 again.
 */
const stars = [
  [52, 92],
  [118, 58],
  [170, 120],
  [232, 64],
  [338, 86],
  [296, 150],
  [88, 168],
  [360, 176],
  [24, 210],
] as const;

/** A house with lit windows under the evening sky. Where there is little room, the sky gives way. */
export function Evening(props: ViewProps) {
  // With "slice" and YMax the bottom edge stays and the top is cut. A box of 390 by 300 keeps the
  // scale at 1 and loses the upper 170 units, and with them most of the stars, but not the house.
  // The shapes go from far to near, so the nearest hill has to come last.
  return (
    <View {...props}>
      <Svg width="100%" height="100%" style={StyleSheet.absoluteFill}>
        <Defs>
          <LinearGradient id="evening" x1={0} y1={0} x2={0} y2={1}>
            <Stop offset={0} stopColor={SKY} />
            <Stop offset={0.5} stopColor="#4E7F8E" />
            <Stop offset={0.8} stopColor="#F0B48C" />
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill="url(#evening)" />
      </Svg>
      <Svg
        viewBox="0 0 390 470"
        width="100%"
        height="100%"
        preserveAspectRatio="xMidYMax slice"
        style={StyleSheet.absoluteFill}
      >
        {stars.map(([x, y], index) => (
          <Circle key={x} cx={x} cy={y} r={1.2 + (index % 3) * 0.3} fill="#FFFFFF" />
        ))}
        <Circle cx={278} cy={300} r={96} fill="#FFE7C9" fillOpacity={0.14} />
        <Circle cx={278} cy={300} r={70} fill="#FFE7C9" fillOpacity={0.22} />
        <Circle cx={278} cy={300} r={46} fill="#FFEBD2" />
        <Path d="M0 360C40 320 90 310 130 330C180 300 230 340 270 326C310 312 350 322 390 300V470H0Z" fill="#8FA9AE" />
        <Path d="M0 392C60 350 130 372 180 388C240 360 320 352 390 376V470H0Z" fill="#4A7888" />
        <Path d="M0 420C70 396 150 388 220 414C290 438 340 420 390 410V470H0Z" fill="#1F5266" />
        <House />
        <Path
          d="M226 428c-14 0-20-10-16-24c4-16 10-28 16-38c6 10 12 22 16 38c4 14-2 24-16 24ZM258 436c-11 0-16-8-13-19c3-12 8-22 13-30c5 8 10 18 13 30c3 11-2 19-13 19ZM66 424c-12 0-17-9-14-21c4-13 9-24 14-32c5 8 10 19 14 32c3 12-2 21-14 21Z"
          fill={SKY}
        />
        <Path d="M0 452C80 424 160 430 230 446C300 462 350 448 390 440V471H0Z" fill={HILL} />
      </Svg>
    </View>
  );
}

/**
 * The roof is painted after the wall and the chimney, because it covers the chimney's foot.
 */
function House() {
  return (
    <G transform="translate(116 376)">
      <Path d="M-6 14L34-18L74 14V60H-6Z" fill="#F8F2E9" />
      <Rect x={54} y={-22} width={10} height={24} fill="#B3192B" />
      <Path d="M-16 18L34-24L84 18L78 24L34-12L-10 24Z" fill="#DC1E34" />
      <Rect x={8} y={22} width={16} height={16} rx={2} fill="#FFC66B" />
      <Rect x={44} y={22} width={16} height={16} rx={2} fill="#FFC66B" />
      <Path d="M16 22v16M8 30h16M52 22v16M44 30h16" stroke="#F8F2E9" strokeWidth={1.6} />
      <Rect x={28} y={30} width={12} height={30} rx={2} fill="#124054" />
    </G>
  );
}
