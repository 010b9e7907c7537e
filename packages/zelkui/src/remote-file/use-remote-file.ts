import { useEffect, useState } from 'react';
import { useEvent } from '#/platform/src/effect-event/use-event';
import { createLogger } from '#/utils/src/logging/create-logger';
import { withScheme } from '#/utils/src/with-scheme';

const logger = createLogger('zelkui/src/remote-file/use-remote-file');

/**
 * What `read` makes of the file at an address; nothing until it is there, or where it can't be had or read. `read` must
 * be the same function at every drawing.
 */
export function useRemoteFile<Content>(
  url: string | undefined,
  read: (response: Response, url: string) => Promise<Content>,
  onError?: () => void,
): Content | undefined {
  const [loaded, setLoaded] = useState<{ url: string; content: Content }>();
  const reportFailure = useEvent(() => onError?.());

  useEffect(() => {
    if (!url) return;
    const abort = new AbortController();
    load(url, abort.signal)
      .then((response) => read(response, url))
      .then((content) => {
        // A reply that was complete before the abort still arrives.
        if (!abort.signal.aborted) setLoaded({ url, content });
      })
      .catch((error) => {
        if (abort.signal.aborted) return;
        logger.warn('A picture or animation did not load', error);
        reportFailure();
      });
    return () => abort.abort();
  }, [url, read]);

  return loaded?.url === url ? loaded?.content : undefined;
}

async function load(url: string, signal: AbortSignal): Promise<Response> {
  // Android's `fetch` can't read an address that holds the file itself.
  const held = /^data:[^,;]*,(.*)/s.exec(url)?.[1];
  if (held !== undefined) return new Response(decodeURIComponent(held));
  const response = await fetch(withScheme(url), { signal });
  if (!response.ok) throw new Error(`Status ${response.status}`);
  return response;
}
