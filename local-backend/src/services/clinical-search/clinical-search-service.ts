import { Hono } from 'hono';
import { signedIn } from '../../people/signed-in';
import { hostedSearchRoutes } from './hosted-search-routes';
import { intentRoutes } from './intent-routes';
import { medicationRoutes } from './medication-routes';

const routes = new Hono();

/** Searches for reasons to come and for medical terms. */
export const clinicalSearchService = { path: '/clinical-search', routes };

routes.use(signedIn());
routes.route('/', hostedSearchRoutes);
routes.route('/', intentRoutes);
routes.route('/', medicationRoutes);
