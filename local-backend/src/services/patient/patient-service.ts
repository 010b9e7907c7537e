/*
 * Puts the four groups of patient routes behind one path and one set of checks. Hono runs handlers
 * in the order of their registration, so the checks have to stay above the routes; a route mounted
 * before them would answer without them.
 */
import { Hono } from 'hono';
import { fullAddresses } from '../../core/full-addresses';
import { familyOnly, signedIn } from '../../people/signed-in';
import { carePlanRoutes } from './care-plan-routes';
import { intakeRoutes } from './intake-routes';
import { profileRoutes } from './profile-routes';
import { syncRoutes } from './sync-routes';

const routes = new Hono();

/** Patients as the clinic keeps them: profile, visits, care plan. */
export const patientService = { path: '/patient', routes };

routes.use(fullAddresses);
routes.use(signedIn(), familyOnly('patientId'));
routes.route('/', profileRoutes);
routes.route('/', intakeRoutes);
routes.route('/', carePlanRoutes);
routes.route('/', syncRoutes);
