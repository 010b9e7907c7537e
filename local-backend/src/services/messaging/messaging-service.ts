import { Hono } from 'hono';
import { signedIn } from '../../people/signed-in';
import { messagingRoutes } from './messaging-routes';

const routes = new Hono();

/** Keys for video calls, and the languages that calls can be translated into. */
export const messagingService = { path: '/messaging', routes };

routes.use(signedIn());
routes.route('/', messagingRoutes);
