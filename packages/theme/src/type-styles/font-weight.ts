import type { FontFamily } from '../fonts/font-files';

export enum FontWeight {
  regular = 'regular',
  light = 'light',
  medium = 'medium',
  semibold = 'semibold',
  bold = 'bold',
}

/** Faces that some font maps hold beside the weights. */
export type FaceName =
  `${FontWeight}` | 'gt_super_display' | 'italic' | 'univers_regular' | 'univers_light' | 'univers_bold';

/** The font family that draws each weight, for one edition and writing direction. */
export type FontMap = Record<`${FontWeight}`, FontFamily> & Partial<Record<FaceName, FontFamily>>;
