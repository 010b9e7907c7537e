import type { Subscription } from '../links/types';

export interface Network {
  isConnected(): Promise<boolean>;
  addListener(listener: (isConnected: boolean) => void): Subscription;
}
