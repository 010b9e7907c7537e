import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { appState } from '#/platform/src/app-state';
import { useEvent } from '#/platform/src/effect-event/use-event';

/**
 * For what may have changed elsewhere meanwhile: runs as the screen comes to the front, also by Back, as somebody comes back
 * to the app while it is there, and when one of the dependencies changes.
 */
export function useWhenSeen(load: () => void, dependencies: unknown[] = []): void {
  const onSeen = useEvent(load);
  useFocusEffect(
    useCallback(
      () => {
        onSeen();
        const subscription = appState.addListener((state) => state === 'active' && onSeen());
        return () => subscription.remove();
      },
      // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names them.
      dependencies,
    ),
  );
}
