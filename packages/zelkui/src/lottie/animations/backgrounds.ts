import type { AnimationMaker } from '../animation-data';
import { animation, circle, filled, frames, layer, type Point, type Track } from './drawing';

/** Slow pale discs behind a coloured header. */
export const driftingDiscs: AnimationMaker = () =>
  animation([390, 200], 360, [
    disc(54, frames([0, [310, 60]], [180, [286, 92]], [360, [310, 60]]), 16),
    disc(90, frames([0, [360, 150]], [180, [372, 120]], [360, [360, 150]]), 12),
    disc(34, frames([0, [210, 40]], [180, [232, 30]], [360, [210, 40]]), 14),
    disc(20, frames([0, [120, 150]], [180, [134, 128]], [360, [120, 150]]), 10),
  ]);

function disc(radius: number, at: Track<Point>, opacity: number) {
  return layer([circle(radius, filled('#FFFFFF', opacity))], { at });
}
