import { serve } from '@hono/node-server';
import { LOOPBACK } from './core/loopback';
import { createBackend } from './create-backend';

/** 0 takes any free port. */
const port = Number(process.env.LOCAL_BACKEND_PORT ?? 4000);

// Clients end a connection that nobody uses. On a busy machine a request may set out just as the backend ends it, and fail.
const serverOptions = { keepAliveTimeout: 0 };

serve({ fetch: createBackend().fetch, hostname: LOOPBACK, port, serverOptions }, (taken) =>
  console.log(`local backend on http://localhost:${taken.port}`),
);
