import { useEffect, useState } from 'react';

const SECOND = 1000;

/** Seconds left, from the component's first showing on. They also pass while the member looks into another app. */
export function useCountdown(seconds: number): { left: number; restart: () => void } {
  const [left, setLeft] = useState(seconds);
  const [end, setEnd] = useState(() => Date.now() + seconds * SECOND);
  const isRunning = left > 0;

  useEffect(() => {
    if (!isRunning) return;
    const count = () => setLeft(Math.max(0, Math.round((end - Date.now()) / SECOND)));
    const timer = setInterval(count, SECOND);
    return () => clearInterval(timer);
  }, [isRunning, end]);

  const restart = () => {
    setLeft(seconds);
    setEnd(Date.now() + seconds * SECOND);
  };
  return { left, restart };
}
