/*
 * Starts the local backend on the loopback host and logs the port really taken, which matters when
 * 0 is set.
 */
import { serve } from '@hono/node-server';
import { LOOPBACK, serverOptions } from './core/loopback';
import { createBackend } from './create-backend';

/** 0 takes any free port. */
const port = Number(process.env.LOCAL_BACKEND_PORT ?? 4000);

serve({ fetch: createBackend().fetch, hostname: LOOPBACK, port, serverOptions }, (taken) =>
  console.log(`local backend on http://localhost:${taken.port}`),
);
