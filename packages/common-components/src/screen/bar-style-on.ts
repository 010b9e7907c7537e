import type { StatusBarStyle } from 'react-native';

/** How the clock and the battery can be read on a colour, "#2B8FFF". */
export function barStyleOn(color = '#FFFFFF'): StatusBarStyle {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map((start) => Number.parseInt(color.slice(start, start + 2), 16));
  return 0.299 * red + 0.587 * green + 0.114 * blue > 150 ? 'dark-content' : 'light-content';
}
