import { Dimensions, PixelRatio } from 'react-native';

const { width, height } = Dimensions.get('window');
// Of a phone held upright, also when the app starts lying down.
const shape = Math.min(width, height) / Math.max(width, height);

/** Fits a font size to the screen: the slimmer the phone, the smaller the text. */
export function normalizeFontSize(size: number, factor = 2): number {
  return Math.round(PixelRatio.roundToNearestPixel(size * shape * factor));
}
