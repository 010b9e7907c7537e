/*
 * Draws the brands' marks as bare shapes without an Svg around them, so the caller supplies the
 * canvas and can move or scale them. Without ink each shape has its own colour; with ink all take
 * that one, and filled grounds become outlines where a second shape must show on top.
 */
import { Circle, G, Path } from 'react-native-svg';

interface MarkProps {
  /** On dark or coloured ground everything is drawn in this colour. */
  ink?: string;
}

/** Each mark fills a box of 40 by 40. */
export function ZelkMark({ ink }: MarkProps) {
  // With ink the bubble is only outlined, since a filled one would swallow the letter stroked in
  // the same colour.
  return (
    <>
      <Path
        d="M12 3h16a9 9 0 0 1 9 9v12a9 9 0 0 1-9 9H18l-7.6 4.7c-1 .6-2.1-.2-1.9-1.3L9.2 32.5A9 9 0 0 1 3 24V12a9 9 0 0 1 9-9Z"
        fill={ink ? 'none' : '#2B8FFF'}
        stroke={ink ?? '#2B8FFF'}
        strokeWidth={2.6}
        strokeLinejoin="round"
      />
      <Path
        d="M14.4 12.4h11.2L14.4 23.6h11.2"
        fill="none"
        stroke={ink ?? '#FFFFFF'}
        strokeWidth={3.4}
        strokeLinecap="round"
        strokeLinejoin="round"
      />
    </>
  );
}

/**
 * One petal is turned about the centre in steps of 72 degrees, a fifth of a circle. The first has
 * its own colour; under ink the other four drop to 0.75 opacity, so it still stands out. The
 * result is an array, hence the keys.
 */
export function PravelMark({ ink }: MarkProps) {
  return [0, 72, 144, 216, 288].map((angle, index) => (
    <G key={angle} transform={`rotate(${angle} 20 20)`}>
      <Path
        d="M20 18.4C14.6 14.4 14.6 7.4 20 2c5.4 5.4 5.4 12.4 0 16.4Z"
        fill={ink ?? (index === 0 ? '#DC1E34' : '#124054')}
        fillOpacity={ink && index > 0 ? 0.75 : 1}
      />
    </G>
  ));
}

/**
 * The stroke adds 1.8 outside the radius of 16, so the ring reaches from 2.2 to 37.8 and stays
 * within the box.
 */
export function OrvaneCreshMark({ ink }: MarkProps) {
  return (
    <>
      <Circle cx={20} cy={20} r={16} fill="none" stroke={ink ?? '#0057B8'} strokeWidth={3.6} />
      <Path d="M20 12.5v15M12.5 20h15" stroke={ink ?? '#E4002B'} strokeWidth={4.2} strokeLinecap="round" />
    </>
  );
}

/**
 * As with the bubble, ink empties the leaf so that the line across it remains visible.
 */
export function WendrilMark({ ink }: MarkProps) {
  return (
    <>
      <Path
        d="M9 31C4.4 17.4 14 5.4 35 5c1 20.6-10.4 31.4-26 26Z"
        fill={ink ? 'none' : '#FF5A00'}
        stroke={ink ?? '#FF5A00'}
        strokeWidth={2.6}
        strokeLinejoin="round"
      />
      <Path
        d="M5.5 36C11 26.4 17 19.4 25.5 14"
        fill="none"
        stroke={ink ?? '#023264'}
        strokeWidth={3.2}
        strokeLinecap="round"
      />
    </>
  );
}
