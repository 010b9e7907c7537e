import { Platform } from 'react-native';
import MapView, { Marker, PROVIDER_DEFAULT, PROVIDER_GOOGLE } from 'react-native-maps';
import { buildConfiguration } from '../configuration';
import type { PlaceMapProps } from './types';

const hasGoogleKey = !!buildConfiguration.ZELK_GOOGLE_MAPS_KEY;

/** A map around one place. Without a key for Google's maps an iPhone shows Apple's, and Android has none to show. */
export function PlaceMap({ latitude, longitude, span, label, style }: PlaceMapProps) {
  if (!hasGoogleKey && Platform.OS === 'android') return null;
  const region = { latitude, longitude, latitudeDelta: span, longitudeDelta: span };
  return (
    <MapView
      provider={hasGoogleKey ? PROVIDER_GOOGLE : PROVIDER_DEFAULT}
      initialRegion={region}
      region={region}
      style={style}
    >
      <Marker coordinate={{ latitude, longitude }} title={label} />
    </MapView>
  );
}
