import type { ReactElement } from 'react';

/** Phones move a screen reader's focus by themselves when another screen comes to the front. */
export function keepsFocus({ children }: { children: ReactElement }): ReactElement {
  return children;
}

/** Nor does a phone's screen reader reach the tabs that lie behind. */
export function keepsFocusInTab({ children }: { children: ReactElement }): ReactElement {
  return children;
}
