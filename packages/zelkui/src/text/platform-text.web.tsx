import { Children, type ComponentPropsWithRef, type ReactNode } from 'react';
import { Text } from 'react-native';

/**
 * A browser that translates the page replaces each text by an element of its own, and React goes on changing the text that
 * is gone, unless it was all that its element held. So texts side by side become one, and one beside elements gets its own.
 */
export function PlatformText({ children, ...rest }: ComponentPropsWithRef<typeof Text>) {
  const parts = Children.toArray(children);
  return (
    <Text {...rest}>
      {parts.every(isText)
        ? parts.join('')
        : Children.map(children, (part) => (isText(part) ? <span>{part}</span> : part))}
    </Text>
  );
}

const isText = (part: ReactNode) => typeof part === 'string' || typeof part === 'number';
