import { type LayoutRectangle, StyleSheet } from 'react-native';
import { LeftToRight } from '#/platform/src/layout-direction';
import { HorizontalPosition } from '../horizontal-position';
import { markerKey } from './adult-areas';
import type { AreaPress } from './area-press';
import type { BodyLabel } from './body-label';
import { FloatingLabel } from './floating-label';
import { labelSides } from './label-side';

interface FloatingLabelsProps {
  labels: readonly BodyLabel[];
  /** The frames of areas and markers within the drawing. */
  frames: Readonly<Record<string, LayoutRectangle>>;
  /** Where the drawing begins. */
  origin: { x: number; y: number };
  containerWidth: number;
  onSelect?: (press: AreaPress) => void;
}

/** Labels beside the areas that they name. An area's label waits until the area has its place. */
export function FloatingLabels({ labels, frames, origin, containerWidth, onSelect }: FloatingLabelsProps) {
  const placed = labels.flatMap((label) => {
    const frame = frames[markerKey(label.id)] ?? frames[label.id];
    if (!frame) return [];
    return { label, x: origin.x + frame.x + frame.width / 2, y: origin.y + frame.y + frame.height / 2 };
  });
  const sides = labelSides(placed, containerWidth);
  return (
    <LeftToRight style={styles.layer}>
      {placed.map(({ label, x, y }, index) => (
        <FloatingLabel
          key={label.id}
          {...{ ...label, x, y, containerWidth }}
          isRight={sides[index] === HorizontalPosition.RIGHT}
          onPress={() => onSelect?.({ id: label.id })}
        />
      ))}
    </LeftToRight>
  );
}

const styles = StyleSheet.create({
  // The body's left and right are the same in every language.
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
});
