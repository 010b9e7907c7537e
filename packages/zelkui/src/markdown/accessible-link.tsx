import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { PlatformText } from '../text/platform-text';

interface AccessibleLinkProps {
  href: string;
  /** What the link says, for whoever reports the press. */
  ctaText: string;
  style?: StyleProp<TextStyle>;
  onLinkPress: (href: string, ctaText: string) => void;
  children: ReactNode;
}

/** A link inside a running text. */
export function AccessibleLink({ href, ctaText, style, onLinkPress, children }: AccessibleLinkProps) {
  return (
    <PlatformText accessibilityRole="link" style={style} onPress={() => onLinkPress(href, ctaText)}>
      {children}
    </PlatformText>
  );
}
