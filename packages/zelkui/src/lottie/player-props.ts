import type { Ref } from 'react';
import type { AnimationData } from './animation-data';
import type { Drawing } from './animations/drawing';

export interface PlayerHandle {
  /** Goes on from where the animation stands. */
  resume(): void;
  pause(): void;
  /** Plays from the first frame. */
  play(): void;
}

export interface PlayerProps<Data = AnimationData | Drawing> {
  ref: Ref<PlayerHandle>;
  data: Data;
  autoPlay: boolean;
  loop: boolean;
  imageAssetsFolder?: string;
  /** A play that does not loop has reached its end, or can't be played at all. */
  onFinish?: () => void;
}
