import { createMiddleware } from 'hono/factory';
import { refuse } from './refuse';

/** Where the servers listen: their logins are public, so no other machine may reach them. */
export const LOOPBACK = '127.0.0.1';

/** Clients end a connection that nobody uses. On a busy machine a request may set out just as the backend ends it, and fail. */
export const serverOptions = { keepAliveTimeout: 0 };

const LOCAL_HOSTS = ['localhost', LOOPBACK, '[::1]'];

/**
 * Refuses what a foreign page asks through the developer's browser. CORS would only hide the reply, after the request
 * had its effect. The host is checked too, because a page whose name is made to resolve to this machine sends no origin.
 */
export const localOnly = createMiddleware(async (context, next) => {
  const { url } = context.req;
  if (!isLocal(url) || !isLocal(context.req.header('origin') ?? url)) refuse(403, 'foreign_origin');
  await next();
});

function isLocal(address: string): boolean {
  return URL.canParse(address) && LOCAL_HOSTS.includes(new URL(address).hostname);
}
