import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export interface DragAreaProps {
  /** The row is dragged to the left (-1) or to the right (1). */
  way: -1 | 1;
  /** How much of the action is uncovered before the drag. */
  start: number;
  /** At the first touch, before anything is dragged. */
  onTouch: () => void;
  /** With what the drag has uncovered. */
  onDrag: (uncovered: number) => void;
  onRelease: (opens: boolean) => void;
  style: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** How far the row is dragged until its action is in place. */
export const REACH = 80;

/** So many points a finger moves before it is sure to go sideways. */
export const SLACK = 10;

/** For so many seconds a row that is let go would fly on, and where it then was decides whether it opens. */
const TOSS = 0.05;

export function within(uncovered: number): number {
  return Math.min(REACH, Math.max(0, uncovered));
}

/** `speed` in points a second, towards the open row. */
export function opensAt(uncovered: number, speed: number): boolean {
  return uncovered + speed * TOSS > REACH / 2;
}
