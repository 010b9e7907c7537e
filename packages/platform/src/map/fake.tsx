import { View } from 'react-native';
import type { PlaceMapProps } from './types';

export function PlaceMap({ label, style }: PlaceMapProps) {
  return <View testID="map" accessibilityLabel={label} style={style} />;
}
