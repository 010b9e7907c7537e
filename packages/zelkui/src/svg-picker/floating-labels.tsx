import { type LayoutRectangle, StyleSheet } from 'react-native';
import { LeftToRight } from '#/platform/src/layout-direction';
import { markerKey } from './adult-areas';
import type { AreaPress } from './area-press';
import type { BodyLabel } from './body-label';
import { FloatingLabel } from './floating-label';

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
  return (
    <LeftToRight style={styles.layer}>
      {labels.map((label) => {
        const frame = frames[markerKey(label.id)] ?? frames[label.id];
        return (
          frame && (
            <FloatingLabel
              key={label.id}
              {...label}
              x={origin.x + frame.x + frame.width / 2}
              y={origin.y + frame.y + frame.height / 2}
              containerWidth={containerWidth}
              onPress={() => onSelect?.({ id: label.id })}
            />
          )
        );
      })}
    </LeftToRight>
  );
}

const styles = StyleSheet.create({
  // The body's left and right are the same in every language.
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
});
