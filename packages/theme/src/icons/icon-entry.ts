import type { ComponentType } from 'react';

export interface PictureProps {
  width?: number | string;
  height?: number | string;
  color?: string;
  /** How the picture fills a box of another shape, in the words of SVG. */
  preserveAspectRatio?: string;
}

export interface IconEntry {
  source: ComponentType<PictureProps>;
  /** Width and height that the picture has by itself; 24 by 24 where it is left out. */
  size?: readonly [width: number, height: number];
  /** Where the picture points as drawn. */
  orientation?: 'right';
  /** A one-colour picture, which takes the colour asked for. */
  template?: boolean;
}

/** Read when it is first shown: a start needs few of the hundred. */
export type Drawing = () => IconEntry['source'];

export type IconTable = Record<string, IconEntry>;
