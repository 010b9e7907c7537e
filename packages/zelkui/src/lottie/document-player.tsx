import type { AnimationItem } from 'lottie-web/build/player/lottie_light';
import { useEffect, useImperativeHandle, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { AnimationData } from './animation-data';
import type { PlayerProps } from './player-props';

const logger = createLogger('zelkui/src/lottie/document-player');

/** A browser's player of documents. Its engine is fetched for the first one; what it is told meanwhile is done then. */
export function DocumentPlayer({ ref, data, autoPlay, loop, onFinish }: PlayerProps<AnimationData>) {
  const box = useRef<View>(null);
  const item = useRef<Promise<AnimationItem | undefined>>(null);
  const reportFinish = useRef(onFinish);
  reportFinish.current = onFinish;

  useEffect(() => {
    // In a browser the view is its element.
    const container: unknown = box.current;
    if (!(container instanceof HTMLElement)) return;
    // The player writes into the document that it is given, and each part of it must be its own.
    const animationData: unknown = JSON.parse(JSON.stringify(data));
    let isShown = true;
    const loading = import('lottie-web/build/player/lottie_light')
      .then(({ default: lottie }) => {
        const playing = lottie.loadAnimation({ container, animationData, autoplay: autoPlay, loop, renderer: 'svg' });
        playing.addEventListener('complete', () => reportFinish.current?.());
        return playing;
      })
      .catch((error) => {
        logger.error('The animation engine did not load', error);
        if (isShown && !loop) reportFinish.current?.();
        return undefined;
      });
    item.current = loading;
    return () => {
      isShown = false;
      void loading.then((playing) => playing?.destroy());
    };
  }, [data, autoPlay, loop]);

  useImperativeHandle(ref, () => ({
    play: () => item.current?.then((playing) => playing?.goToAndPlay(0, true)),
    resume: () => item.current?.then((playing) => playing?.play()),
    pause: () => item.current?.then((playing) => playing?.pause()),
  }));

  return <View ref={box} style={StyleSheet.absoluteFill} />;
}
