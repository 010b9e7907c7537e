import { createMiddleware } from 'hono/factory';

/**
 * Records name their pictures "/assets/…" and their pages "/pages/…". What goes out has the address under which the asker
 * reaches this backend.
 */
export const fullAddresses = createMiddleware(async (context, next) => {
  await next();
  if (!context.res.headers.get('content-type')?.startsWith('application/json')) return;
  const { origin } = new URL(context.req.url);
  const text = await context.res.text();
  context.res = new Response(text.replace(/"(?=\/(assets|pages)\/)/g, `"${origin}`), context.res);
});
