import { Hono } from 'hono';
import { ownAccountRoutes } from './own-account-routes';
import { sessionRoutes } from './session-routes';

/** Logging in by one-time code, and the contacts of the account that is logged in. */
export const accountClientService = {
  path: '/account',
  routes: new Hono().route('/', sessionRoutes).route('/', ownAccountRoutes),
};
