/*
 * Draws attribution lines as SVG from ready-made word outlines and the Zelk mark, so no font is
 * needed to show them. Each picture sets its own viewBox and spreads the caller's props after it,
 * while the table gives the size for each name.
 */
import Svg, { G, Path } from 'react-native-svg';
import type { IconTable, PictureProps } from '../icon-entry';
import { ZelkMark } from './marks';
import { affiliatedProfessionalOfWord, pellorWord, poweredByWord, type Wordmark, zelkWord } from './wordmarks';

/**
 * Colour of the words drawn by Word; the Zelk name has its own fill.
 */
const INK = '#496C83';

/** Lines that name who stands behind a result. */
export const affiliationIcons = {
  poweredByZelkIRRSDK: { source: PoweredByZelk, size: [136, 24] },
  poweredByZelkIRRMessage: { source: PoweredByZelk, size: [136, 24] },
  poweredByZelkSmall: { source: SmallZelk, size: [50, 16] },
  affiliatedProfessionalOf: { source: Affiliated, size: [134, 16] },
  pellorLogoInvert: { source: Pellor, size: [60, 24] },
} satisfies IconTable;

/**
 * Serves two names in the table; the viewBox equals their size, so one unit is one point.
 */
function PoweredByZelk(props: PictureProps) {
  return (
    <Svg viewBox="0 0 136 24" {...props}>
      <Word word={poweredByWord} x={0} baseline={16.5} />
      <Zelk x={82} />
    </Svg>
  );
}

/**
 * The 54 by 24 box is fitted into 50 by 16 at two thirds scale, so the drawing is 36 wide and
 * centred.
 */
function SmallZelk(props: PictureProps) {
  return (
    <Svg viewBox="0 0 54 24" {...props}>
      <Zelk x={0} />
    </Svg>
  );
}

/**
 * At 0.42 the 40-unit mark is 16.8 wide, so the word, 20 units on, starts 3.2 after it. With x at
 * 82 the mark ends at 98.8 and the word begins at 102.
 */
function Zelk({ x }: { x: number }) {
  return (
    <>
      <G transform={`translate(${x} 4) scale(0.42)`}>
        <ZelkMark />
      </G>
      <G transform={`translate(${x + 20} 17) scale(0.56)`}>
        <Path d={zelkWord.path} fill="#00406B" />
      </G>
    </>
  );
}

function Affiliated(props: PictureProps) {
  return (
    <Svg viewBox="0 0 134 16" {...props}>
      <Word word={affiliatedProfessionalOfWord} x={0} baseline={12} />
    </Svg>
  );
}

function Pellor(props: PictureProps) {
  return (
    <Svg viewBox="0 0 84 34" {...props}>
      <Word word={pellorWord} x={1} baseline={25} />
    </Svg>
  );
}

/**
 * Moves the outline so that its origin lands at x on the baseline; y grows downwards, so a larger
 * baseline sets the word lower.
 */
function Word({ word, x, baseline }: { word: Wordmark; x: number; baseline: number }) {
  return (
    <G transform={`translate(${x} ${baseline})`}>
      <Path d={word.path} fill={INK} />
    </G>
  );
}
