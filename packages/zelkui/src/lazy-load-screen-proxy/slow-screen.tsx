import { useEffect, useState } from 'react';
import { Activity } from '../decorators/activity';

/** Code that comes sooner than this shows no indicator, which would only flash. */
const PATIENCE = 400;

/** Stands in for a screen whose code is on its way. */
export function SlowScreen() {
  const [isSlow, setSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(setSlow, PATIENCE, true);
    return () => clearTimeout(timer);
  }, []);
  return isSlow ? <Activity style={{ backgroundColor: 'transparent' }} /> : null;
}
