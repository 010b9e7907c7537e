import { Hono } from 'hono';
import type { SignedIn } from '../people/signed-in';
import { cardRoutes } from './card-routes';
import { insuranceRoutes } from './insurance-routes';
import { invoiceRoutes } from './invoice-routes';
import { offerRoutes } from './offer-routes';
import { orderRoutes } from './order-routes';

/** What the user who is logged in pays with and for. The payments service and the main backend share these routes. */
export const userPaymentRoutes = new Hono<SignedIn>();

for (const routes of [cardRoutes, offerRoutes, invoiceRoutes, orderRoutes, insuranceRoutes]) {
  userPaymentRoutes.route('/', routes);
}
