import { Listeners } from '../listeners';
import type { Network } from './types';

const listeners = new Listeners<boolean>();
let isConnected = true;

export const fakeNetwork = {
  change(connected: boolean) {
    isConnected = connected;
    listeners.emit(connected);
  },
  reset() {
    isConnected = true;
    listeners.clear();
  },
};

export const network: Network = {
  isConnected: async () => isConnected,
  addListener: (listener) => listeners.add(listener),
};
