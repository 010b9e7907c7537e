import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { appState } from '#/platform/src/app-state';
import { useEvent } from '#/platform/src/effect-event/use-event';

const MINUTE = 60 * 1000;

/**
 * For what may have changed elsewhere meanwhile: runs as the screen comes to the front, also by Back, as somebody comes back
 * to the app while it is there, as a new day begins before their eyes, and when one of the dependencies changes. On a new
 * day, or in another time zone, the component is also drawn anew at once: "tomorrow" has become today.
 */
export function useWhenSeen(load: () => void, dependencies: unknown[] = []): void {
  const onSeen = useEvent(load);
  const [, setDay] = useState(startOfDay);
  useFocusEffect(
    useCallback(
      () => {
        let day: number;
        const run = () => {
          day = startOfDay();
          setDay(day);
          onSeen();
        };
        run();
        const subscription = appState.addListener((state) => state === 'active' && run());
        // A timer for midnight itself would be late by as long as the device has slept.
        const clock = setInterval(() => {
          if (appState.current() === 'active' && startOfDay() !== day) run();
        }, MINUTE);
        return () => {
          subscription.remove();
          clearInterval(clock);
        };
      },
      // biome-ignore lint/correctness/useExhaustiveDependencies: the caller names them.
      dependencies,
    ),
  );
}

/** Local midnight, which is another moment after a journey, too. */
const startOfDay = () => new Date().setHours(0, 0, 0, 0);
