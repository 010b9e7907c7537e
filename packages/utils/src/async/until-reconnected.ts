import { appState } from '#/platform/src/app-state';
import { network } from '#/platform/src/network';

/** Resolves when the phone has a connection again, or when the member comes back to the app, which may have lost it unseen. */
export function untilReconnected(): Promise<void> {
  return new Promise((resolve) => {
    const listeners = [
      network.addReturnListener(() => finish()),
      appState.addListener((state) => state === 'active' && finish()),
    ];
    const finish = () => {
      for (const listener of listeners) listener.remove();
      resolve();
    };
  });
}
