import { MediaStream as PhoneStream, RTCView } from 'react-native-webrtc';
import type { VideoViewProps } from './types';

/** The phone plays a stream's sound by itself. */
export function VideoView({ stream, isMirrored, isOnTop, label, style }: VideoViewProps) {
  const address = stream instanceof PhoneStream ? stream.toURL() : undefined;
  return (
    <RTCView
      streamURL={address}
      objectFit="cover"
      mirror={isMirrored}
      zOrder={isOnTop ? 1 : 0}
      accessible={!!label}
      accessibilityLabel={label}
      style={style}
    />
  );
}
