import type { Subscription } from '../links/types';

/** A browser may show the app in several tabs. They share what it has stored, and so the login. */
export interface SharedSession {
  /** The login that the other tabs know no longer holds: they start anew with what is stored. */
  change(): void;
  /** Whether another tab has changed it. What this one still holds is nobody's. */
  isOver(): boolean;
  /** Called when another tab changes it. */
  onEnd(listener: () => void): Subscription;
  /** The next member is stored piece by piece. Tabs that start meanwhile wait, in `settled`, until the result is called. */
  holdOthers(): () => void;
  settled(): Promise<void>;
  /**
   * Called when this tab has found out who is logged in. Resolves with whether another one had before, and is still open:
   * then this isn't the next start of the app.
   */
  opensBesideOthers(): Promise<boolean>;
  /** The page is about to be loaded again. Nor is that the next start of the app. */
  continueAfterReload(): void;
}
