import type { PropsWithChildren } from 'react';

/** Browsers do without one, and load what knows gestures with the first screen that has some. */
export function GestureRoot({ children }: PropsWithChildren) {
  return children;
}
