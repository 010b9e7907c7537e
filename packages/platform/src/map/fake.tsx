import { Pressable, View } from 'react-native';
import type { PlaceMapProps } from './types';

export function PlaceMap({ places, selected, onSelect, style }: PlaceMapProps) {
  return (
    <View testID="map" style={style}>
      {places.map(({ label }, index) => (
        <Pressable
          key={label}
          accessibilityLabel={`Marker: ${label}`}
          accessibilityState={{ selected: index === selected }}
          onPress={() => onSelect?.(index)}
        />
      ))}
    </View>
  );
}
