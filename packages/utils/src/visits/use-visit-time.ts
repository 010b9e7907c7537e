import { useEffect, useState } from 'react';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { serviceNow } from '../dates/service-time';
import { getVisitTime, type VisitTime } from './visit-time';

const CLOCK_PERIOD = 1000;

/** Follows the clock, also while the screen stays open. */
export function useVisitTime(start: Date | undefined): VisitTime | undefined {
  const [, setTime] = useState<VisitTime>();
  const update = useEvent(() => setTime(getVisitTime(start, serviceNow())));
  useEffect(() => {
    const clock = setInterval(() => update(), CLOCK_PERIOD);
    return () => clearInterval(clock);
  }, []);
  return getVisitTime(start, serviceNow());
}
