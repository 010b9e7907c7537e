import { serve } from '@hono/node-server';
import type { Hono } from 'hono';
import { LOOPBACK, serverOptions } from './core/loopback';
import { createBackend } from './create-backend';

/** The whole backend for the length of a test, or one that the test makes for itself. */
export function serveOnFreePort(
  backend: Pick<Hono, 'fetch'> = createBackend(),
): Promise<{ url: string; close: () => void }> {
  return new Promise((resolve) => {
    const server = serve({ fetch: backend.fetch, hostname: LOOPBACK, port: 0, serverOptions }, ({ port }) =>
      resolve({ url: `http://localhost:${port}`, close }),
    );
    const close = () => {
      server.close();
      // A stream that was cut off would keep its connection, and with it the process, for five more seconds.
      if ('closeAllConnections' in server) server.closeAllConnections();
    };
  });
}
