/*
 * Makes drawings of 120 or 140 frames, each of which ends in the pose it began with, so that it
 * can loop without a jump. The shapes are lists of points around [0, 0], which their layer then
 * places, turns and scales. The makers read the lists further down only when they are called,
 * after the module has filled them.
 */
import type { AnimationMaker } from '../animation-data';
import { animation, box, filled, frames, layer, line, type Point, stroked } from './drawing';

const SIZE = [200, 200] as const;
const MIDDLE = [100, 100] as const;

/** A speech bubble into which the Z is written. */
export const zelkLoader: AnimationMaker = () => {
  const letter: Point[] = [
    [-24, -24],
    [24, -24],
    [-24, 24],
    [24, 24],
  ];
  // The first and last points lie inside the box, whose lower edge is at 63, so only the tip at 80
  // sticks out.
  const tail: Point[] = [
    [-44, 38],
    [-50, 80],
    [-8, 56],
  ];
  return animation(SIZE, 120, [
    layer([line(letter, stroked('#2B8FFF', 15), { drawn: frames([10, 0], [60, 100], [100, 100], [119, 0]) })], {
      at: MIDDLE,
    }),
    layer([line(tail, filled('#FFFFFF'), { isClosed: true }), box(136, 126, 36, filled('#FFFFFF'))], {
      at: MIDDLE,
      scale: frames([0, 96], [60, 100], [120, 96]),
    }),
  ]);
};

/** Five petals that open in turn. */
export const pravelLoader: AnimationMaker = () =>
  animation(
    SIZE,
    120,
    [0, 1, 2, 3, 4].map((petal) =>
      layer([line(leaf, filled(petal === 0 ? '#DC1E34' : '#124054'), { isClosed: true })], {
        at: MIDDLE,
        rotation: petal * 72,
        scale: frames([petal * 8, 20], [petal * 8 + 26, 100], [96, 100], [120, 20]),
      }),
    ),
  );

/** A ring that closes around a cross. */
export const orvaneCreshLoader: AnimationMaker = () =>
  animation(SIZE, 120, [
    layer([line(bar(0, 30), stroked('#FFFFFF', 17)), line(bar(30, 0), stroked('#FFFFFF', 17))], {
      at: MIDDLE,
      scale: frames([0, 80], [50, 100], [120, 80]),
    }),
    layer([line(ring, stroked('#FFFFFF', 13), { drawn: frames([0, 4], [70, 100], [100, 100], [120, 4]) })], {
      at: MIDDLE,
      rotation: -90,
    }),
  ]);

/** A leaf that sways on its stem. */
export const wendrilLoader: AnimationMaker = () =>
  animation(SIZE, 140, [
    layer([line(stem, stroked('#023264', 9)), line(blade, filled('#FF5A00'), { isClosed: true })], {
      at: [72, 148],
      rotation: frames([0, 22], [70, 52], [140, 22]),
    }),
  ]);

/** A petal begins in the middle and points up. */
const leaf = pointed(24, 76, 8);
const blade = pointed(40, 124, 4);
const stem: Point[] = [
  [0, -84],
  [0, 30],
];

/**
 * Walks up the right side in steps 0 to 16 and down the left in 17 to 32. The sine makes the width
 * nothing at both ends and fullest halfway: for the leaf, step 8 gives [24, -46], step 16 about
 * [0, -84] and step 24 [-24, -46]. Heights are negative because y grows downwards.
 */
function pointed(halfWidth: number, length: number, start: number): Point[] {
  return Array.from({ length: 33 }, (_, step) => {
    const share = step / 16;
    const side = share <= 1 ? 1 : -1;
    const height = share <= 1 ? share : 2 - share;
    return [side * halfWidth * Math.sin(Math.PI * height), -start - length * height];
  });
}

/**
 * The 49th point repeats the first, which closes the line. It starts on the right, and the layer's
 * rotation of -90 moves that start to the top.
 */
const ring: Point[] = Array.from({ length: 49 }, (_, step) => {
  const angle = (2 * Math.PI * step) / 48;
  return [72 * Math.cos(angle), 72 * Math.sin(angle)];
});

function bar(x: number, y: number): Point[] {
  return [
    [-x, -y],
    [x, y],
  ];
}
