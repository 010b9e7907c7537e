import { useEffect, useRef } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import MapView, { Marker, PROVIDER_DEFAULT, PROVIDER_GOOGLE } from 'react-native-maps';
import { buildConfiguration } from '../configuration';
import { useEvent } from '../effect-event/use-event';
import type { PlaceMapProps } from './types';

const hasGoogleKey = !!buildConfiguration.ZELK_GOOGLE_MAPS_KEY;

const MIDDLE = { x: 0.5, y: 0.5 };
const MARGINS = { top: 25, right: 5, bottom: 5, left: 5 };

/** Without a key for Google's maps an iPhone shows Apple's, and Android has none to show. */
export function PlaceMap({ places, center, own, span, selected, onSelect, style }: PlaceMapProps) {
  const map = useRef<MapView>(null);
  const [middle = center] = places;
  const region = middle && places.length < 2 ? { ...middle, latitudeDelta: span, longitudeDelta: span } : undefined;
  const showAll = useEvent(() => {
    if (places.length > 1) map.current?.fitToCoordinates(places, { edgePadding: MARGINS, animated: false });
  });
  const positions = places.map(({ latitude, longitude }) => `${latitude},${longitude}`).join(' ');
  // biome-ignore lint/correctness/useExhaustiveDependencies: other places need another view
  useEffect(() => showAll(), [positions]);

  if (!hasGoogleKey && Platform.OS === 'android') return null;
  return (
    <MapView
      ref={map}
      provider={hasGoogleKey ? PROVIDER_GOOGLE : PROVIDER_DEFAULT}
      initialRegion={region}
      region={region}
      onMapReady={() => showAll()}
      style={style}
    >
      {places.map(({ latitude, longitude, label }, index) => (
        <Marker
          key={`${label} ${latitude} ${longitude}`}
          coordinate={{ latitude, longitude }}
          title={label}
          pinColor={index === selected ? 'blue' : undefined}
          onPress={() => onSelect?.(index)}
        />
      ))}
      {own && (
        <Marker coordinate={own} anchor={MIDDLE}>
          <View style={styles.own} />
        </Marker>
      )}
    </MapView>
  );
}

const styles = StyleSheet.create({
  own: { width: 16, height: 16, borderRadius: 8, borderWidth: 2, borderColor: 'white', backgroundColor: '#0b57d0' },
});
