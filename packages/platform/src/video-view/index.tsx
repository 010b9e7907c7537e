import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { VideoViewProps } from './types';

export function VideoView({ stream, isMirrored, isSilent, label, style }: VideoViewProps) {
  const element = useRef<HTMLVideoElement>(null);

  useEffect(() => {
    const video = element.current;
    if (!video) return;
    video.srcObject = stream;
    return () => {
      video.srcObject = null;
    };
  }, [stream]);

  return (
    <View style={style}>
      <video
        ref={element}
        autoPlay
        playsInline
        muted={isSilent}
        aria-label={label}
        style={{ ...styles.video, transform: isMirrored ? 'scaleX(-1)' : undefined }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ video: { width: '100%', height: '100%', objectFit: 'cover' } });
