import type { GestureResponderEvent, LayoutRectangle } from 'react-native';

/** An element of a drawing. */
export interface SvgNode {
  name: string;
  props: SvgNodeProps;
  children: readonly (SvgNode | string)[];
}

/** The element's attributes, named as the document names them: "fill", "stroke-width", "redurivore:id". */
export interface SvgNodeProps {
  [attribute: string]: unknown;
  onPress?: (event: GestureResponderEvent) => void;
  /** The shape has found its place, measured from the drawing's corner. */
  onLayout?: (frame: LayoutRectangle) => void;
  testID?: string;
}

/** Empty for every drawing, for the callback to count in while it goes from node to node. */
export type SvgWalk = Record<string, Record<string, number>>;

/** Gives the node as it shall be drawn. One for which it gives nothing, or an empty node, is left out with all in it. */
export type SvgNodeCallback = (node: SvgNode, walk: SvgWalk) => SvgNode | Record<string, never> | undefined;
