export interface Settlement<Result> {
  promise: Promise<Result>;
  resolve: (result: Result) => void;
  reject: (reason: unknown) => void;
  isSettled: () => boolean;
}

/**
 * The promise of a launcher whose screen answers through callbacks. The first answer counts, so a screen may settle it
 * from its buttons and once more when it goes away.
 */
export function settleOnce<Result>(): Settlement<Result> {
  let settled = false;
  let resolvePromise: (result: Result) => void = () => {};
  let rejectPromise: (reason: unknown) => void = () => {};
  const promise = new Promise<Result>((resolve, reject) => {
    resolvePromise = resolve;
    rejectPromise = reject;
  });
  const first = (settle: () => void) => {
    if (settled) return;
    settled = true;
    settle();
  };
  return {
    promise,
    resolve: (result) => first(() => resolvePromise(result)),
    reject: (reason) => first(() => rejectPromise(reason)),
    isSettled: () => settled,
  };
}
