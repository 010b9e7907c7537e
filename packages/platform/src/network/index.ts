import { addNetworkStateListener, getNetworkStateAsync } from 'expo-network';
import type { Network } from './types';

export const network: Network = {
  isConnected: async () => (await getNetworkStateAsync()).isConnected ?? true,
  addListener: (listener) => addNetworkStateListener(({ isConnected }) => listener(isConnected ?? true)),
};
