import type { ReactElement } from 'react';
import type { RouteWithoutParams } from './route-params';

/** Only browsers draw ahead: how a phone's stack treats a hidden screen has not been tried. */
export function drawAhead(_name: RouteWithoutParams): void {}

export function restsUntilOpened({ children }: { children: ReactElement }): ReactElement {
  return children;
}
