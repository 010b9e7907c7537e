import type { Subscription } from '../links/types';

/** Reads the one text message that carries a code for this app; only Android offers it. */
export interface SmsCode {
  /** Hands over one message at most. Nothing to remove where the phone doesn't offer it. */
  listen(listener: (message: string) => void): Promise<Subscription | undefined>;
}
