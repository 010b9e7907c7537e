import { useEffect } from 'react';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';

/** Reports that the page was shown, under the name that the server gave it. */
export function useFunnelEvent(analyticsName: string | undefined): void {
  useEffect(() => {
    if (analyticsName) void Container.getInstance(Ids.Analytics).trackFunnelEvent(analyticsName);
  }, [analyticsName]);
}
