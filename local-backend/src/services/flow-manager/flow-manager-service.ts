import { Hono } from 'hono';
import { flowRoutes } from './flow-routes';

/** Preparations for a visit, one for each chat that asks for it. */
export const flowManagerService = { path: '/flow-manager', routes: new Hono().route('/', flowRoutes) };
