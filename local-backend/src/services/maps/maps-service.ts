import { Hono } from 'hono';
import { signedIn } from '../../people/signed-in';
import { addressSearchRoutes } from './address-search-routes';
import { mapQueryRoutes } from './map-query-routes';

const routes = new Hono();

/** Addresses: as plain requests, and as the queries of the lab search. */
export const mapsService = { path: '/maps', routes };

routes.use(signedIn());
routes.route('/google-maps-proxy', addressSearchRoutes);
routes.route('/graphql', mapQueryRoutes);
