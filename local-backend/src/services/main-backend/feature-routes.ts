import { Hono } from 'hono';
import type { SignedIn } from '../../people/signed-in';

/** Experiments and measurements of the main backend itself; the app's flags come from the flag service. */
export const featureRoutes = new Hono<SignedIn>();

featureRoutes.get('/features/feature_flags_with_context', (context) => context.json({}));
featureRoutes.post('/features/:feature/record_exposure', (context) => context.json({}));
featureRoutes.post('/features/:feature/experiment/enroll', (context) => context.json({}));
featureRoutes.post('/metrics', (context) => context.json({}));
featureRoutes.post('/login', (context) => context.json({}));
