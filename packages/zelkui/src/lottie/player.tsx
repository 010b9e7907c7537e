import LottieView from 'lottie-react-native';
import { useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { PlayerProps } from './player-props';

/** The phone's player. */
export function Player({ ref, data, autoPlay, loop, imageAssetsFolder, onFinish }: PlayerProps) {
  const view = useRef<LottieView>(null);
  const hasStarted = useRef(autoPlay);

  useImperativeHandle(ref, () => {
    const play = () => {
      hasStarted.current = true;
      view.current?.play();
    };
    return {
      play,
      resume: () => (hasStarted.current ? view.current?.resume() : play()),
      pause: () => view.current?.pause(),
    };
  });

  return (
    <LottieView
      ref={view}
      source={data}
      autoPlay={autoPlay}
      loop={loop}
      imageAssetsFolder={imageAssetsFolder}
      onAnimationFinish={(isCancelled) => !isCancelled && onFinish?.()}
      onAnimationFailure={() => !loop && onFinish?.()}
      style={StyleSheet.absoluteFill}
    />
  );
}
