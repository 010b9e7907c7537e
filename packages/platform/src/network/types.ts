import type { Subscription } from '../links/types';

export interface Network {
  isConnected(): Promise<boolean>;
  /** "WIFI", "CELLULAR" and others; the generation ("4g") of a cellular connection alone, where the system tells it. */
  describe(): Promise<{ type: string; cellularGeneration?: string }>;
  addListener(listener: (isConnected: boolean) => void): Subscription;
}
