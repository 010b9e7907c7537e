/*
 * Holds each brand's mark, word and colour, and lays mark and word out side by side in a box 40
 * units high. Logo and logoSize both take the width from logoWidth, which keeps the viewBox and
 * the reported size in the same proportion.
 */
import type { ComponentType } from 'react';
import Svg, { G, Path } from 'react-native-svg';
import type { PictureProps } from '../icon-entry';
import { OrvaneCreshMark, PravelMark, WendrilMark, ZelkMark } from './marks';
import { orvaneCreshWord, pravelWord, type Wordmark, wendrilWord, zelkWord } from './wordmarks';

/**
 * The color fills the word only; a mark brings its own colours.
 */
interface Brand {
  Mark: ComponentType<{ ink?: string }>;
  word: Wordmark;
  color: string;
}

export const brands = {
  zelk: { Mark: ZelkMark, word: zelkWord, color: '#00406B' },
  pravel: { Mark: PravelMark, word: pravelWord, color: '#191919' },
  orvaneCresh: { Mark: OrvaneCreshMark, word: orvaneCreshWord, color: '#080808' },
  wendril: { Mark: WendrilMark, word: wendrilWord, color: '#023264' },
} satisfies Record<string, Brand>;

/**
 * Equals the height of the box that a mark fills, so marks are drawn here unscaled.
 */
const HEIGHT = 40;
/**
 * Leaves 8 units between the 40-unit mark and the word.
 */
const WORD_START = 48;
/**
 * Measured down from the top of the box; the word outlines are placed with their origin here.
 */
const BASELINE = 31;

interface LogoProps extends PictureProps {
  brand: Brand;
  /** One colour for dark ground. */
  ink?: string;
}

/** The brand's mark with its name beside it. */
export function Logo({ brand: { Mark, word, color }, ink, ...rest }: LogoProps) {
  return (
    <Svg viewBox={`0 0 ${logoWidth(word)} ${HEIGHT}`} {...rest}>
      <Mark ink={ink} />
      <G transform={`translate(${WORD_START} ${BASELINE})`}>
        <Path d={word.path} fill={ink ?? color} />
      </G>
    </Svg>
  );
}

/**
 * No margin follows the word, so its width must cover the whole outline.
 */
function logoWidth(word: Wordmark): number {
  return WORD_START + word.width;
}

/** Natural width and height of a logo that is drawn this high. */
export function logoSize(brand: Brand, height: number): [width: number, height: number] {
  // A word 71 units wide gives a box of 119 by 40; at height 28 that is 83.3, rounded to 83.
  return [Math.round((logoWidth(brand.word) * height) / HEIGHT), height];
}
