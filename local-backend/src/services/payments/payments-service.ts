/*
 * Mounts the user's payment routes behind the sign-in check, which has to be registered first to
 * run before them.
 */
import { Hono } from 'hono';
import { userPaymentRoutes } from '../../payments/user-payment-routes';
import { signedIn } from '../../people/signed-in';

const routes = new Hono();

/** Cards, invoices and insurances. */
export const paymentsService = { path: '/payments', routes };

routes.use(signedIn());
routes.route('/api/v3/users/authenticated', userPaymentRoutes);
