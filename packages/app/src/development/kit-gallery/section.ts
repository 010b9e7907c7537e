import type { ComponentType } from 'react';

/** A family of components, drawn in all their states. */
export interface Section {
  title: string;
  Content: ComponentType;
}
