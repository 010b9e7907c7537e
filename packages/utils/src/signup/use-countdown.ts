import { useEffect, useState } from 'react';

const SECOND = 1000;

/** Seconds left, from the component's first showing on. */
export function useCountdown(seconds: number): { left: number; restart: () => void } {
  const [left, setLeft] = useState(seconds);
  const isRunning = left > 0;

  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => setLeft((now) => Math.max(0, now - 1)), SECOND);
    return () => clearInterval(timer);
  }, [isRunning]);

  return { left, restart: () => setLeft(seconds) };
}
