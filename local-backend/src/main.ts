import { serve } from '@hono/node-server';
import { createBackend } from './create-backend';

/** 0 takes any free port. */
const port = Number(process.env.LOCAL_BACKEND_PORT ?? 4000);

serve({ fetch: createBackend().fetch, port }, (taken) =>
  console.log(`local backend on http://localhost:${taken.port}`),
);
