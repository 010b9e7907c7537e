/*
 * Plays a document or a drawing through the Lottie view, after turning a drawing into a document.
 * The handle passes its calls on to the view and remembers whether playing has begun.
 */
import LottieView from 'lottie-react-native';
import { useImperativeHandle, useMemo, useRef } from 'react';
import { StyleSheet } from 'react-native';
import type { PlayerProps } from './player-props';
import { toLottie } from './to-lottie';

/** The phone's player. */
export function Player({ ref, data, autoPlay, loop, imageAssetsFolder, onFinish }: PlayerProps) {
  const view = useRef<LottieView>(null);
  // Kept in a ref, as the handle is made anew on each render. Only the first autoPlay counts here.
  const hasStarted = useRef(autoPlay);
  // Another document would start from its first frame.
  const source = useMemo(() => ('length' in data ? toLottie(data) : data), [data]);

  useImperativeHandle(ref, () => {
    const play = () => {
      hasStarted.current = true;
      view.current?.play();
    };
    return {
      play,
      // An animation that was never started has nothing to resume, so it is played instead.
      resume: () => (hasStarted.current ? view.current?.resume() : play()),
      pause: () => view.current?.pause(),
    };
  });

  return (
    <LottieView
      ref={view}
      source={source}
      autoPlay={autoPlay}
      loop={loop}
      imageAssetsFolder={imageAssetsFolder}
      onAnimationFinish={(isCancelled) => !isCancelled && onFinish?.()}
      onAnimationFailure={() => !loop && onFinish?.()}
      style={StyleSheet.absoluteFill}
    />
  );
}
