import { useSyncExternalStore } from 'react';
import { appState } from '#/platform/src/app-state';

/** Whether the app is the one that the person uses. */
export function useIsForeground(): boolean {
  return useSyncExternalStore(subscribe, () => appState.current() === 'active');
}

function subscribe(onChange: () => void): () => void {
  const subscription = appState.addListener(onChange);
  return () => subscription.remove();
}
