import { addNetworkStateListener, getNetworkStateAsync, NetworkStateType } from 'expo-network';
import { Listeners } from '../listeners';
import type { Network } from './types';

const changes = new Listeners<boolean>();
const returns = new Listeners<void>();
/** The connection's type; absent without one. */
let present: string | undefined;

// Listens as long as the app runs: once nobody has listened for a moment, an iPhone never tells of its network again.
addNetworkStateListener(({ type = NetworkStateType.UNKNOWN, isConnected = true }) => {
  const former = present;
  present = isConnected ? type : undefined;
  changes.emit(isConnected);
  if (isConnected && type !== former) returns.emit();
});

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
  addListener: (listener) => changes.add(listener),
  addReturnListener: (listener) => returns.add(listener),
};
