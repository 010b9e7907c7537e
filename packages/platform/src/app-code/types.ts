import type { Subscription } from '../links/types';

/**
 * A browser fetches the app's code script by script. Once its host has a new release, it may lack those that an open page
 * still wants, and only a reload helps.
 */
export interface AppCode {
  /** Called whenever such a script is asked for, and at once if that was before anybody listened. */
  onGone(listener: () => void): Subscription;
  /** Opens the new release. A guest stays logged in. */
  reload(): void;
  /** The same, unless this release was opened in this way: its host isn't done with it, and the page would reload for ever. */
  reloadOnce(): boolean;
  /** Whether a field on the page holds something that was typed. */
  hasTypedText(): boolean;
}
