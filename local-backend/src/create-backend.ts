import { Hono } from 'hono';
import { cors } from 'hono/cors';
import type { ContentfulStatusCode } from 'hono/utils/http-status';
import { answerOnce } from './core/answer-once';
import { spoil, takeFault } from './core/faults';
import { localOnly } from './core/loopback';
import { refuse } from './core/refuse';
import { requestLog } from './core/request-log';
import { services } from './services';
import { answerInSpanish } from './spanish/answer-in-spanish';
import { answerTersely } from './terse/answer-tersely';

/** In characters. Many servers take no longer ones. */
const LONGEST_ADDRESS = 8000;

/** All services on one port. No foreign page gets at them; beyond that each service knows whom it lets in. */
export function createBackend(): Hono {
  const backend = new Hono();
  backend.use(localOnly);
  backend.use(cors({ origin: (origin) => origin, credentials: true, exposeHeaders: ['*'] }));
  backend.use(({ req }, next) => (req.url.length > LONGEST_ADDRESS ? refuse(414, 'address_too_long') : next()));

  backend.use(async (context, next) => {
    const { method, path } = context.req;
    if (path.startsWith('/control')) return next();

    // As bytes first: uploads are binary, and what is read here is what the route gets.
    const text = method === 'GET' ? '' : new TextDecoder().decode(await context.req.arrayBuffer());
    const entry = {
      method,
      path,
      query: context.req.queries(),
      headers: context.req.header(),
      body: parseBody(text),
      status: 0,
    };
    requestLog.current.push(entry);

    const fault = takeFault(method, path);
    if (fault?.delay) await new Promise((resolve) => setTimeout(resolve, fault.delay));
    if (fault?.status) {
      entry.status = fault.status;
      return context.json(fault.body ?? {}, fault.status as ContentfulStatusCode);
    }
    await next();
    await answerTersely(context);
    await answerInSpanish(context);
    entry.status = context.res.status;
    if (fault) await spoil(context, fault);
  });
  backend.use(answerOnce);

  for (const service of services) backend.route(service.path, service.routes);
  return backend;
}

function parseBody(text: string): unknown {
  if (!text) return undefined;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}
