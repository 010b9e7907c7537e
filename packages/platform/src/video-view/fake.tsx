import { View } from 'react-native';
import type { VideoViewProps } from './types';

export function VideoView({ label, style }: VideoViewProps) {
  return <View accessible accessibilityLabel={label} style={style} />;
}
