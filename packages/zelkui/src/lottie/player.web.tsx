import lottie, { type AnimationItem } from 'lottie-web/build/player/lottie_light';
import { useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PlayerProps } from './player-props';

/** The browser's player. */
export function Player({ ref, data, autoPlay, loop, onFinish }: PlayerProps) {
  const box = useRef<View>(null);
  const item = useRef<AnimationItem>(null);
  const reportFinish = useRef(onFinish);
  reportFinish.current = onFinish;

  useEffect(() => {
    // In a browser the view is its element.
    const container: unknown = box.current;
    if (!(container instanceof HTMLElement)) return;
    // The player writes into the document that it is given, and each part of it must be its own.
    const animationData: unknown = JSON.parse(JSON.stringify(data));
    const playing = lottie.loadAnimation({ container, animationData, autoplay: autoPlay, loop, renderer: 'svg' });
    playing.addEventListener('complete', () => reportFinish.current?.());
    item.current = playing;
    return () => playing.destroy();
  }, [data, autoPlay, loop]);

  useImperativeHandle(ref, () => ({
    play: () => item.current?.goToAndPlay(0, true),
    resume: () => item.current?.play(),
    pause: () => item.current?.pause(),
  }));

  return <View ref={box} style={StyleSheet.absoluteFill} />;
}
