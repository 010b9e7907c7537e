import type { ComponentType } from 'react';

/** A family of components, drawn in all their states. */
export interface Section {
  title: string;
  Content: ComponentType;
  /** From edge to edge of the screen, as the components are used. */
  isWide?: boolean;
}
