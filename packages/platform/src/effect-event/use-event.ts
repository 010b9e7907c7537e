import { useInsertionEffect, useRef, useState } from 'react';

/**
 * A function for effects and subscriptions that never changes and always calls the newest one. React's `useEffectEvent`
 * keeps the first one for ever in what `observer` and `memo` wrap.
 */
export function useEvent<Args extends unknown[], Result>(newest: (...args: Args) => Result): (...args: Args) => Result {
  const held = useRef(newest);
  useInsertionEffect(() => {
    held.current = newest;
  });
  return useState(
    () =>
      (...args: Args) =>
        held.current(...args),
  )[0];
}
