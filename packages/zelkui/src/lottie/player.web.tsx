/*
 * Chooses a player by the field 'length', which a drawing has. Drawings become SVG elements whose
 * animations are kept in a ref, where the handle's methods find them. A change of data, autoPlay
 * or loop cancels these and draws anew.
 */
import { useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Drawing } from './animations/drawing';
import { DocumentPlayer } from './document-player';
import { drawSvg } from './draw-svg';
import type { PlayerProps } from './player-props';

/** The browser's player. */
export function Player({ data, ...props }: PlayerProps) {
  return 'length' in data ? <DrawingPlayer data={data} {...props} /> : <DocumentPlayer data={data} {...props} />;
}

/** The browser moves the parts of a drawing by itself, also while the app is busy. */
function DrawingPlayer({ ref, data, autoPlay, loop, onFinish }: PlayerProps<Drawing>) {
  const box = useRef<View>(null);
  const motions = useRef<Animation[]>([]);
  const reportFinish = useRef(onFinish);
  // Renewed on each render, so that a new callback is used without restarting the animation.
  reportFinish.current = onFinish;

  useLayoutEffect(() => {
    // In a browser the view is its element.
    const container: unknown = box.current;
    if (!(container instanceof HTMLElement)) return;
    const drawn = drawSvg(data, loop ? Number.POSITIVE_INFINITY : 1);
    container.replaceChildren(drawn.svg);
    motions.current = drawn.motions;
    const [first] = drawn.motions;
    // The motions share one timing, so the end of the first stands for them all. With endless
    // iterations it does not come.
    if (first) first.onfinish = () => reportFinish.current?.();
    // New animations run at once. Pausing them before the browser paints keeps the first frame in
    // view.
    if (!autoPlay) for (const motion of drawn.motions) motion.pause();
    return () => {
      for (const motion of drawn.motions) motion.cancel();
    };
  }, [data, autoPlay, loop]);

  useImperativeHandle(ref, () => ({
    play: () => {
      for (const motion of motions.current) {
        motion.currentTime = 0;
        motion.play();
      }
    },
    resume: () => {
      // Calling play on a finished animation would start it again, so only paused ones go on.
      for (const motion of motions.current) if (motion.playState === 'paused') motion.play();
    },
    pause: () => {
      for (const motion of motions.current) motion.pause();
    },
  }));

  return <View ref={box} style={StyleSheet.absoluteFill} />;
}
