import type { Subscription } from '../links/types';

export interface Network {
  isConnected(): Promise<boolean>;
  /** "WIFI", "CELLULAR" and others; the generation ("4g") of a cellular connection alone, where the system tells it. */
  describe(): Promise<{ type: string; cellularGeneration?: string }>;
  /** Hears of every change, also of a signal that has grown weaker. */
  addListener(listener: (isConnected: boolean) => void): Subscription;
  /** Hears when there is a connection again, or one of another type. */
  addReturnListener(listener: () => void): Subscription;
}
