import { useCallback, useSyncExternalStore } from 'react';
import type { Subject } from '#/platform/src/video/subject';

/** The subject's present value; the component is drawn again with each new one. */
export function useSubject<Value>(subject: Subject<Value>): Value {
  const subscribe = useCallback(
    (update: () => void) => {
      const subscription = subject.subscribe(update);
      return () => subscription.remove();
    },
    [subject],
  );
  return useSyncExternalStore(subscribe, () => subject.value);
}
