import { addNetworkStateListener, getNetworkStateAsync, NetworkStateType } from 'expo-network';
import type { Network } from './types';

export const network: Network = {
  isConnected: async () => (await getNetworkStateAsync()).isConnected ?? true,
  async describe() {
    const { type = NetworkStateType.UNKNOWN } = await getNetworkStateAsync();
    if (type !== NetworkStateType.CELLULAR) return { type };
    const { getCellularGenerationAsync } = await import('expo-cellular');
    // Android tells it only to apps that may read the phone's state; 0 stands for an unknown one.
    const generation = await getCellularGenerationAsync().catch(() => 0);
    return { type, cellularGeneration: generation ? `${generation + 1}g` : undefined };
  },
  addListener: (listener) => addNetworkStateListener(({ isConnected }) => listener(isConnected ?? true)),
};
