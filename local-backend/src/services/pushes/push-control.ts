import { Hono } from 'hono';
import { pushes } from './pushes';

const routes = new Hono();

export const pushControl = { path: '/control/pushes', routes };

/** No push service is reached from here: the panel beside the phone, or a journey, hands a push to the app. */
routes.get('/', (context) => context.json(pushes.current));
