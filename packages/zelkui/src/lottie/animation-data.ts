import type { Theme } from '#/theme/src/merge-theme';
import type { Drawing } from './animations/drawing';

/** A document of the Lottie format. */
export interface AnimationData {
  v: string;
  /** Frames a second, first frame and the frame after the last. */
  fr: number;
  ip: number;
  op: number;
  w: number;
  h: number;
  assets: object[];
  layers: object[];
}

/** The app's own animations are drawn in the edition's colours when they are first shown. */
export type AnimationMaker = (theme: Theme) => Drawing;
