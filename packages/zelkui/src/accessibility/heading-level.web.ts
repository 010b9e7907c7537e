import type { TextProps } from 'react-native';
import { Typography } from '../typography';

/** A page's title, its sections and their cards. */
const LEVELS: Record<string, number | undefined> = {
  [Typography.H2Mobile]: 2,
  [Typography.H3Mobile]: 2,
  [Typography.BodyMobileBold]: 3,
};

/** By a heading's level, a browser's screen reader tells how the page is built. */
export function headingLevel(typo: string, role: TextProps['accessibilityRole']): object | undefined {
  return role === 'header' ? { 'aria-level': LEVELS[typo] ?? 1 } : undefined;
}
