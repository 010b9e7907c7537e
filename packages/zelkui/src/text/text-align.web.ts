import { layoutDirection } from '#/platform/src/layout-direction';
import type { TextAlign } from './text-align';

const MIRRORED = { left: 'right', center: 'center', right: 'left' } as const;

/** Browsers take "left" at its word; phones take it for the side where lines begin. */
export function textAlign(align: TextAlign = 'left'): TextAlign {
  return layoutDirection.isRTL() ? MIRRORED[align] : align;
}
