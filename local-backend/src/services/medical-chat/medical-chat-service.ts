import { Hono } from 'hono';
import { signedIn } from '../../people/signed-in';
import { historyRoutes } from './history-routes';

const routes = new Hono();

/** Reasons for a visit, and the medical history that members keep for their clinicians. */
export const medicalChatService = { path: '/medical-chat', routes };

routes.use(signedIn());
routes.route('/', historyRoutes);
