import type { ReactNode } from 'react';
import type { GestureResponderEvent, StyleProp, TextStyle } from 'react-native';
import { PlatformText } from '../text/platform-text';
import { useSecondTaps } from '../touchable/second-taps';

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
  const isSecondTap = useSecondTaps();
  const press = (event: GestureResponderEvent) => {
    if (!isSecondTap(event)) onLinkPress(href, ctaText);
  };
  return (
    <PlatformText accessibilityRole="link" style={style} onPress={press}>
      {children}
    </PlatformText>
  );
}
