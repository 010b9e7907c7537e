import type { TextProps } from 'react-native';

/** Phones know headings without levels. */
export function headingLevel(_typo: string, _role: TextProps['accessibilityRole']): object | undefined {
  return undefined;
}
