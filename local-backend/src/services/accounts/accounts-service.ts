/*
 * Mounts the routes for users, patients and agreements, and renews tokens.
 */
import { Hono } from 'hono';
import { refreshPair } from '../../people/tokens';
import { agreementRoutes } from './agreement-routes';
import { patientRoutes } from './patient-routes';
import { userRoutes } from './user-routes';

const routes = new Hono();

/** Users, patients and signatures behind the account. */
export const accountsService = { path: '/accounts', routes };

// Registered before the sign-in check of `userRoutes`, so the authorization header goes straight
// to `refreshPair`.
routes.get('/account/refresh', async (context) => {
  const pair = await refreshPair(context.req.header('authorization'));
  return context.json({ accessToken: pair.access_token, refreshToken: pair.refresh_token });
});

// Must be mounted first: its sign-in check then also covers the patient and agreement routes,
// which read the account but register no check themselves.
routes.route('/', userRoutes);
routes.route('/', patientRoutes);
routes.route('/', agreementRoutes);
