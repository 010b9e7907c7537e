import { useWindowDimensions } from 'react-native';
import { maxFontSizeMultiplier } from '../style/max-font-size-multiplier';

/** In points at the normal text size. */
const LOWEST = 540;

/**
 * On a small phone with large text, or in a zoomed browser. What stands still above or below a tab's list would leave no
 * room for it there, and scrolls with it instead. What takes more room than a tab's head gives the `lowest` height itself.
 */
export function useIsLow(lowest = LOWEST): boolean {
  const { height, fontScale } = useWindowDimensions();
  return height / Math.min(fontScale, maxFontSizeMultiplier() ?? fontScale) < lowest;
}
