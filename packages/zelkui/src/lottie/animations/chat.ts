/*
 * Draws a speech bubble in the theme's colours or in fixed ones. Writing and failing share the
 * bubble and the dots, and list the bubble last so that it lies behind the rest. Writing ends as
 * it began and can loop, while failing ends with the mark standing.
 */
import type { Theme } from '#/theme/src/merge-theme';
import type { AnimationMaker } from '../animation-data';
import { animation, box, circle, filled, frames, layer, line, type Point, stroked } from './drawing';

interface BubbleColors {
  bubble: string | undefined;
  ink: string | undefined;
}

const BUBBLE = [200, 140] as const;
const MIDDLE = [100, 62] as const;

const onLight = ({ zelkui_colors }: Theme): BubbleColors => ({
  bubble: zelkui_colors.background_light,
  ink: zelkui_colors.text_link,
});

const onDark = (): BubbleColors => ({ bubble: '#FFFFFF', ink: '#2A3238' });

/** Somebody writes: a speech bubble with three hopping dots. */
export const chatLoading: AnimationMaker = (theme) => writing(onLight(theme));
export const chatLoadingInvert: AnimationMaker = () => writing(onDark());

/** The dots give way to an exclamation mark. */
export const chatLoadingFailure: AnimationMaker = (theme) => failing(onLight(theme));
export const chatLoadingFailureInvert: AnimationMaker = () => failing(onDark());

function writing(colors: BubbleColors) {
  return animation(BUBBLE, 90, [...dots(colors), bubble(colors)]);
}

function failing(colors: BubbleColors) {
  const mark = layer(
    [
      circle(6, filled(colors.ink), [0, 24]),
      line(
        [
          [0, -24],
          [0, 6],
        ],
        stroked(colors.ink, 10),
      ),
    ],
    { at: MIDDLE, scale: frames([60, 0], [80, 112], [90, 100]) },
  );
  // The last dot lands at frame 48, and the dots are gone by 60, when the mark starts to grow.
  const fading = { opacity: frames<number>([45, 100], [60, 0]) };
  return animation(BUBBLE, 110, [mark, ...dots(colors, fading), bubble(colors)]);
}

/**
 * What is passed as fading is spread last, so its opacity replaces the layer's default of 100.
 */
function dots({ ink }: BubbleColors, fading = {}) {
  return [-1, 0, 1].map((dot) => {
    const x = MIDDLE[0] + dot * 32;
    // The dots start at 0, 9 and 18. Their last key at 90 must not lie beyond the length of either
    // animation, 90 or 110.
    const start = (dot + 1) * 9;
    return layer([circle(9, filled(ink))], {
      at: frames([start, [x, 62]], [start + 14, [x, 48]], [start + 30, [x, 62]], [90, [x, 62]]),
      ...fading,
    });
  });
}

function bubble(colors: BubbleColors) {
  const tail: Point[] = [
    [-52, 34],
    [-58, 66],
    [-22, 40],
  ];
  const paint = filled(colors.bubble);
  return layer([line(tail, paint, { isClosed: true }), box(164, 96, 34, paint)], { at: MIDDLE });
}
