import type { StyleProp, ViewStyle } from 'react-native';

/** In decimal degrees. */
export interface MapPosition {
  latitude: number;
  longitude: number;
}

export interface MapPlace extends MapPosition {
  /** What the marker stands for. */
  label: string;
}

export interface PlaceMapProps {
  /** Several of them are all in view; a single one stands in the middle. */
  places: MapPlace[];
  /** The middle while there are no places. */
  center?: MapPosition;
  /** Where the person is, as a dot. */
  own?: MapPosition;
  /** Degrees that the map shows in each direction around the middle. */
  span: number;
  /** Position among the places; its marker stands out. */
  selected?: number;
  /** Makes the markers buttons. */
  onSelect?: (index: number) => void;
  style?: StyleProp<ViewStyle>;
}
