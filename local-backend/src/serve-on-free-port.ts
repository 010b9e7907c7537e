import { serve } from '@hono/node-server';
import { createBackend } from './create-backend';

/** The whole backend for the length of a test. */
export function serveOnFreePort(): Promise<{ url: string; close: () => void }> {
  return new Promise((resolve) => {
    const server = serve({ fetch: createBackend().fetch, port: 0 }, ({ port }) =>
      resolve({ url: `http://localhost:${port}`, close: () => server.close() }),
    );
  });
}
