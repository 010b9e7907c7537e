import { type ComponentType, useState } from 'react';
import type { TextInputProps } from 'react-native';
import { createHOC, type DecoratorProps } from './create-hoc';

type FocusEvents = Pick<TextInputProps, 'onFocus' | 'onBlur'>;

export interface FocusProps extends FocusEvents {
  /** Whether the text input that the component draws has the focus. */
  isFocused: boolean;
}

/** The component hands `onFocus` and `onBlur` on to its text input. */
export function withFocus<Props extends FocusProps>(component: ComponentType<Props>) {
  return createHOC(WithFocus, component, 'withFocus');
}

function WithFocus({ inner: Inner, settings: _, onFocus, onBlur, ...props }: DecoratorProps<FocusProps> & FocusEvents) {
  const [isFocused, setFocused] = useState(false);
  return (
    <Inner
      {...props}
      isFocused={isFocused}
      onFocus={(event) => {
        setFocused(true);
        onFocus?.(event);
      }}
      onBlur={(event) => {
        setFocused(false);
        onBlur?.(event);
      }}
    />
  );
}
