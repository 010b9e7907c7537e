import { useCallback, useEffect, useState } from 'react';
import { CancelledError } from '#/utils/src/async/cancelled-error';
import { settleOnce } from '#/utils/src/async/settle-once';

export type SafePromise = <Result>(promise: Promise<Result>) => Promise<Result>;

/** Ties promises to the component: those still pending when it goes away reject with a `CancelledError`. */
export function useSafePromise(): SafePromise {
  const [gone] = useState(() => settleOnce<never>());
  useEffect(() => {
    gone.promise.catch(() => {});
    return () => gone.reject(new CancelledError());
  }, [gone]);
  return useCallback((promise) => Promise.race([promise, gone.promise]), [gone]);
}
