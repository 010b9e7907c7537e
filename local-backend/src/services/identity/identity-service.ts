import { Hono } from 'hono';
import { associationRoutes } from './association-routes';
import { loginRoutes } from './login-routes';
import { tokenRoutes } from './token-routes';

/** How people log in, and the tokens that this gives them. */
export const identityService = {
  path: '/identity',
  routes: new Hono().route('/api/v1', loginRoutes).route('/api/v1', tokenRoutes).route('/api/v1', associationRoutes),
};
