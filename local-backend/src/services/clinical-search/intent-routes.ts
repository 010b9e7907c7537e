import { Hono } from 'hono';
import { reasonsForCare } from '../../catalogue/reasons-for-care';
import type { SignedIn } from '../../people/signed-in';
import { inLanguage } from '../../spanish/translator';
import { toIntent } from './hosted-search-routes';

export const intentRoutes = new Hono<SignedIn>();

/** In the order asked for. */
intentRoutes.get('/api/v2/intents', (context) => {
  const { ids = '', locale = '' } = context.req.query();
  const found = ids.split(',').flatMap((id) => reasonsForCare.filter((reason) => String(reason.id) === id.trim()));
  return context.json({ data: inLanguage(found, locale).map((reason) => toIntent(reason, context.req.url)) });
});
