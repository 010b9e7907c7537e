import { useCallback, useEffect, useRef, useState } from 'react';
import { atMost } from '#/utils/src/async/at-most';

/** Is told of each load whose result may move what stands below. */
export type OnLoad = (load: Promise<unknown>) => void;

/** In milliseconds. On a slow connection nothing waits longer for what may stand above it. */
const PATIENCE = 700;

/** Whether all loads have ended that a screen has begun as it opened, so that it can be drawn as it will stay. */
export function useFirstLoads(): [areOver: boolean, onLoad: OnLoad] {
  const loads = useRef<Promise<unknown>[] | undefined>([]);
  const [areOver, setOver] = useState(false);
  const onLoad = useCallback<OnLoad>((load) => void loads.current?.push(load), []);

  useEffect(() => {
    const wait = async () => {
      // The effects of the same drawing begin loads, too.
      await Promise.resolve();
      await Promise.allSettled(loads.current ?? []);
    };
    void atMost(PATIENCE, wait()).then(() => {
      loads.current = undefined;
      setOver(true);
    });
  }, []);

  return [areOver, onLoad];
}
