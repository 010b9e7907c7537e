import type { ReactElement } from 'react';

/** Phones move a screen reader's focus by themselves when another screen comes to the front. */
export function keepsFocus({ children }: { children: ReactElement }): ReactElement {
  return children;
}

export const keepsFocusInTab = keepsFocus;
