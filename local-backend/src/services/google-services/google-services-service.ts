import { Hono } from 'hono';
import { signedIn } from '../../people/signed-in';
import { mapQueryRoutes } from '../maps/map-query-routes';

const routes = new Hono();

/** Labs near a place. */
export const googleServicesService = { path: '/google-services', routes };

routes.use(signedIn());
routes.route('/graphql', mapQueryRoutes);
