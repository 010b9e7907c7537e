import type { Subscription } from '../links/types';

/** A browser may show the app in several tabs. They share what it has stored, and so the login. */
export interface SharedSession {
  /** The login that all tabs share has ended, or is about to be another's. */
  end(): void;
  /** Whether another tab has ended it. What this one still holds is nobody's. */
  isOver(): boolean;
  /** Called when another tab ends it. */
  onEnd(listener: () => void): Subscription;
}
