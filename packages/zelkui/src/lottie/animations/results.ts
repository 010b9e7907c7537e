/*
 * Tells one story on a single clock of 190 frames: people appear, two waves cross them from frame
 * 34, a third of them move to the middle from 84, and from 104 a sheet grows over them and is
 * filled in. The layers run from front to back, with the tick over the bars, the bars over the
 * sheet and the sheet over the people. Each layer counts its frames from the shared constants, so
 * after a change to one of these the keys of each track must still be in rising order.
 */
import { hasLightChat } from '../../style/has-light-chat';
import type { AnimationMaker } from '../animation-data';
import {
  animation,
  box,
  circle,
  filled,
  frames,
  type Layer,
  layer,
  line,
  type Point,
  type Shape,
  stroked,
} from './drawing';

const SIZE = [375, 350] as const;
const MIDDLE = [SIZE[0] / 2, SIZE[1] / 2] as const;

/** How far from the member each ring of people stands, and how many it holds. */
const RINGS = [
  [56, 7],
  [102, 13],
  [148, 19],
] as const;

/** The frames at which the acts begin. */
const SEARCH = 34;
const GATHER = 84;
const REPORT = 104;
const END = 190;

/** A crowd forms around the member; a wave finds those who are alike; they come together and become the report. */
export const gatheringCrowd: AnimationMaker = (theme) => {
  const colors = theme.zelkui_colors;
  const isOnLight = hasLightChat();
  const ink = isOnLight ? colors.brand_accent_2 : colors.text_over_chat;
  const paper = isOnLight ? colors.background_light : colors.background_not_chat;
  // The index in this list becomes the row in bar, so the first colour is the top one.
  const bars = [colors.brand_accent_2, colors.brand_accent_1_faded, colors.general_placeholder];
  return animation(SIZE, END, [
    tick(colors.general_good),
    ...bars.map(bar),
    sheet(paper, colors.brand_accent_2),
    member(ink),
    ...RINGS.flatMap(([radius, count], ring) => crowd(radius, count, ring, ink)),
    wave(SEARCH, ink),
    wave(SEARCH + 14, ink),
  ]);
};

function person(color: string | undefined): Shape[] {
  return [circle(5.5, filled(color), [0, -7]), box(20, 12, 6, filled(color), [0, 7])];
}

function member(ink: string | undefined): Layer {
  return layer([...person(ink), circle(19, filled(ink, 22))], {
    at: MIDDLE,
    scale: frames([0, 0], [14, 165], [22, 150], [GATHER + 8, 150], [REPORT + 6, 230]),
    opacity: frames([REPORT, 100], [REPORT + 10, 0]),
  });
}

function crowd(radius: number, count: number, ring: number, ink: string | undefined): Layer[] {
  return Array.from({ length: count }, (_, index) => {
    // The ring's index is added in radians, so that the first person of each ring stands in
    // another direction.
    const angle = (2 * Math.PI * index) / count + ring;
    const place: Point = [MIDDLE[0] + radius * Math.cos(angle), MIDDLE[1] + radius * Math.sin(angle)];
    const appears = 4 + ring * 6 + (index % 4) * 2;
    // The rings react at 44, 53 and 62. Those who are not alike have a key at reached + 14, at
    // most 76, which must come before leaves, at least 84. A fourth ring would give 85 and break
    // the order.
    const reached = SEARCH + 10 + ring * 9;
    const leaves = GATHER + (index % 4) * 2;
    // Picks one in three, shifted from ring to ring: 0, 3 and 6 in the first, 2, 5, 8 and 11 in
    // the second. That makes 13 of 39.
    const isAlike = (index + ring) % 3 === 0;
    if (!isAlike) {
      return layer(person(ink), {
        at: place,
        scale: frames([appears, 0], [appears + 14, 100], [reached, 100], [reached + 14, 80]),
        opacity: frames([reached, 50], [reached + 14, 22], [leaves, 22], [leaves + 18, 0]),
      });
    }
    return layer(person(ink), {
      at: frames<Point>([leaves, place], [leaves + 24, MIDDLE]),
      scale: frames([appears, 0], [appears + 14, 100], [reached, 100], [reached + 8, 145], [reached + 16, 125]),
      opacity: frames([reached, 50], [reached + 8, 100], [leaves + 18, 100], [leaves + 26, 0]),
    });
  });
}

/**
 * The opacity is 0 at both ends, and these values hold outside the keys, so the disc can't be seen
 * before its start or after its 44 frames.
 */
function wave(start: number, ink: string | undefined): Layer {
  return layer([circle(168, stroked(ink, 2)), circle(168, filled(ink, 14))], {
    at: MIDDLE,
    scale: frames([start, 10], [start + 44, 100]),
    opacity: frames([start, 0], [start + 6, 100], [start + 44, 0]),
  });
}

function sheet(paper: string | undefined, ink: string | undefined): Layer {
  // The tracks take their heights from barHeight, as bar does, so that the coloured strokes fall
  // exactly on them.
  const tracks = [0, 1, 2].map((row) => box(124, 12, 6, filled(ink, 12), [0, barHeight(row)]));
  const heading = [box(70, 10, 5, filled(ink), [-27, -64]), box(104, 7, 3.5, filled(ink, 25), [-10, -44])];
  return layer([...heading, ...tracks, box(168, 196, 18, filled(paper))], {
    at: MIDDLE,
    scale: frames([REPORT, 0], [REPORT + 16, 106], [REPORT + 24, 100]),
  });
}

function bar(color: string | undefined, row: number): Layer {
  // The bars start at 126, 132 and 138, the first just before the sheet settles at 128.
  const start = REPORT + 22 + row * 6;
  const y = barHeight(row);
  // The round ends of a stroke 12 wide reach 6 beyond its points, so -56 meets the left edge of
  // the track at -62.
  const ends: Point[] = [
    [-56, y],
    [36 - row * 34, y],
  ];
  return layer([line(ends, stroked(color, 12), { drawn: frames([start, 0], [start + 22, 100]) })], {
    at: MIDDLE,
    opacity: frames([start, 0], [start + 2, 100]),
  });
}

function barHeight(row: number): number {
  return -6 + row * 32;
}

function tick(color: string | undefined): Layer {
  // This is frame 146, while the last bar is still being drawn. The mark is complete at 168, which
  // leaves 22 frames of stillness.
  const start = REPORT + 42;
  const mark: Point[] = [
    [-10, 1],
    [-3, 8],
    [11, -7],
  ];
  const drawn = frames<number>([start + 8, 0], [start + 22, 100]);
  return layer([line(mark, stroked('#FFFFFF', 5), { drawn }), circle(24, filled(color))], {
    at: [MIDDLE[0] + 78, MIDDLE[1] - 92],
    scale: frames([start, 0], [start + 10, 115], [start + 16, 100]),
  });
}
