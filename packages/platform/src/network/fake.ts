import { Listeners } from '../listeners';
import type { Network } from './types';

const listeners = new Listeners<boolean>();
let isConnected = true;
let description: Awaited<ReturnType<Network['describe']>> = { type: 'WIFI' };

export const fakeNetwork = {
  change(connected: boolean) {
    isConnected = connected;
    listeners.emit(connected);
  },
  describeAs(described: typeof description) {
    description = described;
    listeners.emit(isConnected);
  },
  reset() {
    isConnected = true;
    description = { type: 'WIFI' };
    listeners.clear();
  },
};

export const network: Network = {
  isConnected: async () => isConnected,
  describe: async () => description,
  addListener: (listener) => listeners.add(listener),
  addReturnListener: (listener) => listeners.add((connected) => connected && listener()),
};
