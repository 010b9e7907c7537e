/*
 * Draws signs of waiting in the theme's colours, and each repeats without a visible jump. Values
 * end as they began, with two exceptions: the arc's 360 degrees look like 0, and the heartbeat's
 * line has faded out by frame 118, so that its return from drawn to empty at 120 is not seen.
 * hasLightChat is asked whenever dotsOverChat is called, not when the module loads. A colour that
 * the theme lacks becomes the black that filled and stroked assume.
 */
import { hasLightChat } from '../../style/has-light-chat';
import type { AnimationMaker } from '../animation-data';
import { animation, box, circle, filled, frames, layer, line, type Point, stroked } from './drawing';

const SQUARE = [200, 200] as const;

/** Three dots that breathe one after the other. */
export const breathingDots: AnimationMaker = (theme) => threeDots(theme.zelkui_colors.text_link);

/** The same on the chat's ground, which in one edition has the links' colour. */
export const dotsOverChat: AnimationMaker = (theme) =>
  threeDots(hasLightChat() ? theme.zelkui_colors.text_link : theme.zelkui_colors.text_over_chat);

/**
 * Each dot runs 10 frames behind the one to its left: the third grows from frame 20 to 40, shrinks
 * until 65 and rests until 90. A longer delay must keep dot * 10 + 45 within 90, or the keys would
 * be out of order.
 */
const threeDots = (color: string | undefined) =>
  animation(
    [200, 80],
    90,
    [0, 1, 2].map((dot) =>
      layer([circle(11, filled(color))], {
        at: [60 + dot * 40, 40],
        scale: frames([dot * 10, 70], [dot * 10 + 20, 110], [dot * 10 + 45, 70], [90, 70]),
        opacity: frames([dot * 10, 35], [dot * 10 + 20, 100], [dot * 10 + 45, 35], [90, 35]),
      }),
    ),
  );

/** A heartbeat that runs through a pale disc. */
export const heartbeat: AnimationMaker = ({ zelkui_colors: colors }) =>
  animation(SQUARE, 120, [
    layer(
      [
        line(
          [
            [-52, 0],
            [-26, 0],
            [-12, -26],
            [8, 30],
            [22, 0],
            [52, 0],
          ],
          stroked(colors.text_link, 8),
          { drawn: frames([0, 0], [70, 100], [120, 100]) },
        ),
      ],
      { at: [100, 100], opacity: frames([0, 100], [90, 100], [118, 0]) },
    ),
    layer([circle(78, filled(colors.background_light))], {
      at: [100, 100],
      scale: frames([0, 94], [60, 100], [120, 94]),
    }),
  ]);

/** An arc that turns. */
export const turningArc: AnimationMaker = ({ zelkui_colors: colors }) =>
  animation(SQUARE, 60, [
    layer([line(arc(62, 0.3), stroked(colors.text_link, 12))], {
      at: [100, 100],
      rotation: frames([0, 0], [60, 360]),
    }),
    layer([circle(62, stroked(colors.general_subtle, 12))], { at: [100, 100] }),
  ]);

/**
 * The share is a part of the full circle: 0.3 runs clockwise from [radius, 0] over 108 degrees, in
 * straight pieces of 4.5 degrees that look round.
 */
function arc(radius: number, share: number): Point[] {
  const steps = 24;
  // One point more than there are steps, so that the last one lies at the full angle.
  return Array.from({ length: steps + 1 }, (_, step) => {
    const angle = 2 * Math.PI * share * (step / steps);
    return [radius * Math.cos(angle), radius * Math.sin(angle)];
  });
}

/** A magnifying glass that looks along three lines of text. */
export const searchingGlass: AnimationMaker = ({ zelkui_colors: colors }) =>
  animation(SQUARE, 180, [
    layer(
      [
        line(
          [
            [20, 20],
            [42, 42],
          ],
          stroked(colors.text_link, 11),
        ),
        circle(28, stroked(colors.text_link, 9)),
        circle(28, filled('#FFFFFF', 70)),
      ],
      { at: frames([0, [76, 84]], [60, [124, 78]], [120, [104, 122]], [180, [76, 84]]) },
    ),
    layer(
      [-34, 0, 34].map((y, index) => box(index === 1 ? 96 : 72, 12, 6, filled(colors.general_subtle), [0, y])),
      { at: [100, 100] },
    ),
    layer([circle(92, filled(colors.background_light))], { at: [100, 100] }),
  ]);
