import type { StyleProp, ViewStyle } from 'react-native';

export interface PlaceMapProps {
  /** Decimal degrees, like the next. */
  latitude: number;
  longitude: number;
  /** Degrees that the map shows in each direction. */
  span: number;
  /** What the marker stands for. */
  label: string;
  style?: StyleProp<ViewStyle>;
}
