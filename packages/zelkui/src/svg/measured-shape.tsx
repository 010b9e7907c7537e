import type { LayoutChangeEvent, LayoutRectangle } from 'react-native';
import type { SvgElement } from './svg-elements';

export interface MeasuredShapeProps {
  [attribute: string]: unknown;
  shape: SvgElement;
  onLayout: (frame: LayoutRectangle) => void;
}

/** A shape that tells its frame within the drawing. */
export function MeasuredShape({ shape: Shape, onLayout, ...rest }: MeasuredShapeProps) {
  return <Shape {...rest} onLayout={({ nativeEvent }: LayoutChangeEvent) => onLayout(nativeEvent.layout)} />;
}
