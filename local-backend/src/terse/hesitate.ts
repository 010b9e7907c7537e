const A_MOMENT = 1500;

/** Even while the clock stands still: the reply to a request has gone out before it happens. */
export function hesitate(happen: () => void): void {
  const timer = setTimeout(happen, A_MOMENT);
  // Under a test's fake timers the handle is a number.
  if (typeof timer === 'object') timer.unref();
}
