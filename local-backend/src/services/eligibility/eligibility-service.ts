import { Hono } from 'hono';
import { eligibilityRoutes } from './eligibility-routes';

/** Whether an insurance pays. */
export const eligibilityService = { path: '/eligibility', routes: new Hono().route('/', eligibilityRoutes) };
