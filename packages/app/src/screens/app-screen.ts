import type { ScreenComponent, ScreenMetadata } from '#/navigation/src/screen-entry';

/** A screen of the root stack. */
export interface AppScreen {
  /** One of `Routes`. */
  name: string;
  component: ScreenComponent;
  metadata?: ScreenMetadata;
}
