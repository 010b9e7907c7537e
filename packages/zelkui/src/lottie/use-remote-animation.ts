import { useEffect, useState } from 'react';
import { createLogger } from '#/utils/src/logging/create-logger';
import type { AnimationData } from './animation-data';

const logger = createLogger('zelkui/src/lottie/use-remote-animation');

/** The animation at an address; nothing until it is there, or where it is none. */
export function useRemoteAnimation(url: string | undefined): AnimationData | undefined {
  const [loaded, setLoaded] = useState<{ url: string; data: AnimationData }>();

  useEffect(() => {
    if (!url) return;
    const abort = new AbortController();
    fetchAnimation(url, abort.signal)
      .then((data) => setLoaded({ url, data }))
      .catch((error) => {
        if (!abort.signal.aborted) logger.warn('An animation did not load', error);
      });
    return () => abort.abort();
  }, [url]);

  return loaded?.url === url ? loaded?.data : undefined;
}

async function fetchAnimation(url: string, signal: AbortSignal): Promise<AnimationData> {
  const response = await fetch(url, { signal });
  if (!response.ok) throw new Error(`Status ${response.status}`);
  return response.json();
}
