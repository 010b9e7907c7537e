/*
 * Turns a scene, which lists its pieces from front to back, into two animations: one in which they
 * grow into place and one in which they float there. Both call the scene with the theme when the
 * drawing is made, and make one layer of each piece in the same order. The entrance ends at full
 * size in the places where floating begins, so the second can follow the first without a jump.
 */
import type { Theme } from '#/theme/src/merge-theme';
import type { AnimationMaker } from '../animation-data';
import { animation, box, circle, filled, frames, layer, line, type Point, type Shape, stroked } from './drawing';

interface Piece {
  shapes: Shape[];
  at: Point;
}

/** What a page of the onboarding shows, from front to back. */
type Scene = (theme: Theme) => Piece[];

const LENGTH = 180;
const SIZE = [320, 280] as const;

/** The pieces arrive one after the other, the hindmost first. */
export function entering(scene: Scene): AnimationMaker {
  return (theme) => {
    const pieces = scene(theme);
    const layers = pieces.map(({ shapes, at }, index) => {
      // The list has the front piece first, so the count is turned round: of three pieces the last
      // starts at frame 0, the middle one at 10 and the front one at 20.
      const start = (pieces.length - 1 - index) * 10;
      return layer(shapes, { at, scale: frames([start, 0], [start + 26, 106], [start + 36, 100]) });
    });
    // The front piece settles 36 frames after its start, which is frame 56 of 60 for three pieces.
    // These numbers must change together, as a key past the end gets an offset above 1, which the
    // browser's animate refuses.
    return animation(SIZE, pieces.length * 10 + 30, layers);
  };
}

/** Then they float, each a little after the one behind it. */
export function floating(scene: Scene): AnimationMaker {
  return (theme) => {
    const layers = scene(theme).map(({ shapes, at: [x, y] }, index) => {
      // Pieces further back rise higher: 4, 6 and 8 for three of them. They share the same frames,
      // so they differ in distance and not in time.
      const height = 4 + 2 * index;
      return layer(shapes, { at: frames([0, [x, y]], [LENGTH / 2, [x, y - height]], [LENGTH, [x, y]]) });
    });
    return animation(SIZE, LENGTH, layers);
  };
}

/** Telling the interviewer what is wrong. */
export const conversation: Scene = ({ zelkui_colors: colors }) => [
  {
    at: [200, 178],
    shapes: [box(60, 9, 4, filled('#FFFFFF', 80), [-14, 0]), box(150, 56, 22, filled(colors.text_link))],
  },
  {
    at: [118, 102],
    shapes: [
      box(96, 9, 4, filled(colors.general_border), [0, -10]),
      box(70, 9, 4, filled(colors.general_border), [-13, 10]),
      box(150, 66, 22, filled('#FFFFFF')),
    ],
  },
  ground(colors.background_light),
];

/** Learning what it may be. */
export const answers: Scene = ({ zelkui_colors: colors }) => [
  { at: [226, 196], shapes: [check('#FFFFFF', 1.1), circle(28, filled(colors.general_good))] },
  {
    at: [160, 138],
    shapes: [
      ...[-44, 0, 44].flatMap((y, index) => [
        box(104 - index * 26, 12, 6, filled(index === 0 ? colors.text_link : colors.brand_tertiary), [
          -index * 13 + 14,
          y,
        ]),
        circle(9, filled(colors.background_light), [-62, y]),
      ]),
      box(176, 156, 22, filled('#FFFFFF')),
    ],
  },
  ground(colors.background_light),
];

/** Going on to care: a clinician on the screen. */
export const visit: Scene = ({ zelkui_colors: colors }) => [
  { at: [222, 84], shapes: [...plus('#FFFFFF'), circle(24, filled(colors.text_link))] },
  {
    at: [160, 140],
    shapes: [
      circle(26, filled(colors.text_link), [0, -26]),
      box(96, 52, 26, filled(colors.text_link, 70), [0, 36]),
      box(150, 172, 24, filled('#FFFFFF')),
    ],
  },
  ground(colors.background_light),
];

function ground(color: string | undefined): Piece {
  return { at: [160, 142], shapes: [circle(126, filled(color))] };
}

/**
 * Scales the points but not the stroke, which stays 5 wide: 1.1 turns [-10, 1] into [-11, 1.1].
 */
function check(color: string, scale: number) {
  const points: Point[] = [
    [-10 * scale, 1 * scale],
    [-3 * scale, 8 * scale],
    [11 * scale, -7 * scale],
  ];
  return line(points, stroked(color, 5));
}

function plus(color: string) {
  const half = 9;
  return [
    line(
      [
        [0, -half],
        [0, half],
      ],
      stroked(color, 5),
    ),
    line(
      [
        [-half, 0],
        [half, 0],
      ],
      stroked(color, 5),
    ),
  ];
}
