import { Hono } from 'hono';
import { fullAddresses } from '../../core/full-addresses';
import { videoRoutes } from './video-routes';

const routes = new Hono();

/** Knows who is in which call and passes on what they need to connect. Picture and sound go from one to the other. */
export const videoService = { path: '/video', routes };

routes.use(fullAddresses);
routes.route('/', videoRoutes);
