import { serve } from '@hono/node-server';
import { createBackend } from './create-backend';

const port = Number(process.env.LOCAL_BACKEND_PORT ?? 4000);

serve({ fetch: createBackend().fetch, port }, () => console.log(`local backend on http://localhost:${port}`));
