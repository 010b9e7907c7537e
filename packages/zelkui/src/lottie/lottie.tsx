import { useEffect, useMemo, useRef } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { useTheme } from 'styled-components/native';
import { layoutDirection } from '#/platform/src/layout-direction';
import type { AnimationData, AnimationMaker } from './animation-data';
import type { PlayerHandle, PlayerProps } from './player-props';
import { useRemoteAnimation } from './use-remote-animation';

export interface LottieHandle {
  /** Starts, or goes on after a pause. */
  startAnimation(): void;
  pauseAnimation(): void;
  /** Plays from the beginning. */
  playAnimation(): void;
}

interface LottieProps {
  /** One of `LottieAnimations`, or a document that the caller has loaded. */
  source?: AnimationMaker | AnimationData;
  /** An address to load the document from instead. */
  sourceUrl?: string;
  autoPlay?: boolean;
  loop?: boolean;
  onAnimationFinish?: () => void;
  onRef?: (handle: LottieHandle) => void;
  flipRTL?: boolean;
  imageAssetsFolder?: string;
  containerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
}

/** Plays a vector animation. Nobody who uses a screen reader misses anything: animations only decorate. */
export function Lottie({
  source,
  sourceUrl,
  autoPlay = true,
  loop = true,
  onAnimationFinish,
  onRef,
  flipRTL = false,
  imageAssetsFolder,
  containerStyle,
  style,
}: LottieProps) {
  const theme = useTheme();
  const remote = useRemoteAnimation(source ? undefined : sourceUrl);
  const data = useMemo(() => (typeof source === 'function' ? source(theme) : source), [source, theme]) ?? remote;
  const player = useRef<PlayerHandle>(null);
  const reportHandle = useRef(onRef);

  useEffect(() => {
    reportHandle.current?.({
      startAnimation: () => player.current?.resume(),
      pauseAnimation: () => player.current?.pause(),
      playAnimation: () => player.current?.play(),
    });
  }, []);

  return (
    <View aria-hidden importantForAccessibility="no-hide-descendants" style={containerStyle}>
      <View
        style={[
          data && { aspectRatio: data.w / data.h },
          flipRTL && layoutDirection.isRTL() && { transform: [{ scaleX: -1 }] },
          style,
        ]}
      >
        {data && (
          <LazyPlayer
            ref={player}
            data={data}
            autoPlay={autoPlay}
            loop={loop}
            imageAssetsFolder={imageAssetsFolder}
            onFinish={onAnimationFinish}
          />
        )}
      </View>
    </View>
  );
}

/** The player is a large module, which the first screens do without. */
function LazyPlayer(props: PlayerProps) {
  const { Player }: typeof import('./player') = require('./player');
  return <Player {...props} />;
}
