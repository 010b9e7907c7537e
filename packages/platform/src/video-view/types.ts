import type { StyleProp, ViewStyle } from 'react-native';

/** A stream's picture, filling its box and cropped, and its sound. */
export interface VideoViewProps {
  stream: MediaStream;
  /** As in a mirror. */
  isMirrored?: boolean;
  /** For the own picture, whose sound would come back. */
  isSilent?: boolean;
  /** It lies over another picture, which Android has to be told. */
  isOnTop?: boolean;
  /** What a screen reader says. */
  label?: string;
  style?: StyleProp<ViewStyle>;
}
