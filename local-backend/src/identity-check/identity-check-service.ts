import { Hono } from 'hono';
import { refuse } from '../core/refuse';
import { accountById } from '../people/accounts';
import { decideNext, submitInquiry } from './inquiries';
import { inquiryPage, TEMPLATES } from './inquiry-page';

const routes = new Hono();

/** The identity vendor's side: the page on which people show a document and their face. */
export const identityCheckService = { path: '/identity-check', routes };

/** Like most pages, it may be shown in others and read by none. */
routes.use(async (context, next) => {
  await next();
  context.res.headers.delete('access-control-allow-origin');
  context.res.headers.set('cross-origin-resource-policy', 'same-origin');
});

routes.get('/inquiry', (context) => {
  const asked = TEMPLATES[context.req.query('template') ?? ''] ?? refuse(404, 'no_such_template');
  return context.html(inquiryPage(asked));
});

/** The same address takes the photos. They are looked at and not kept. */
routes.post('/inquiry', async (context) => {
  const query = context.req.query();
  const asked = TEMPLATES[query.template ?? ''] ?? refuse(404, 'no_such_template');
  const account = accountById(query['reference-id'] ?? '') ?? refuse(404, 'no_such_person');
  const photos = await context.req.parseBody();
  for (const name of Object.keys(asked)) {
    const photo = photos[name];
    if (!(photo instanceof File) || photo.size === 0) refuse(400, `no_${name}`);
  }
  submitInquiry(account, { chatId: query['fields[chatId]'] || undefined, sandbox: query.environment === 'sandbox' });
  return context.body(null, 204);
});

const control = new Hono();

export const identityCheckControl = { path: '/control/identity-check', routes: control };

/** {"passes": false} */
control.post('/', async (context) => {
  const { passes } = await context.req.json<{ passes: boolean }>();
  return context.json({ decided: decideNext(passes) });
});
