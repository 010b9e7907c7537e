import { type PropsWithChildren, useEffect } from 'react';
import { isSecondTapInBox } from '#/zelkui/src/touchable/second-taps';

/** Browsers do without one, and load what knows gestures with the first screen that has some. */
export function GestureRoot({ children }: PropsWithChildren) {
  useEffect(() => {
    document.addEventListener('click', guardBox, { capture: true });
    return () => document.removeEventListener('click', guardBox, { capture: true });
  }, []);
  return children;
}

/** Alerts and the like have no touchables in a browser, which would tell second taps by themselves. */
function guardBox(event: MouseEvent): void {
  if (event.target instanceof Element && event.target.closest('dialog') && isSecondTapInBox(event)) {
    event.stopPropagation();
  }
}
