import { Hono } from 'hono';
import type { IdentityVerification } from '#/wire/src/accounts';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import { recordVerification } from '../../identity-check/inquiries';
import { accountById, accounts } from '../../people/accounts';
import { beginnings } from '../../people/beginnings';
import { expireCodes, sentCodes } from '../../people/login-codes';
import { endTokens } from '../../people/tokens';

const routes = new Hono();

/** What tests do to the people and their logins. */
export const peopleControlService = { path: '/control', routes };

/** Whoever can log in. */
routes.get('/people', (context) =>
  context.json(
    accounts.current.flatMap(({ user, members: [main] }) =>
      main?.first_name ? { id: user._id, name: main.first_name } : [],
    ),
  ),
);

routes.get('/codes', (context) => context.json(sentCodes.current));

routes.post('/codes/expire', (context) => {
  expireCodes();
  return context.body(null, 204);
});

/** Every access token has had its time: the app has to refresh. */
routes.post('/tokens/expire', (context) => {
  endTokens('access');
  return context.body(null, 204);
});

/** Nobody is logged in any more: refreshing is refused, too. */
routes.post('/tokens/revoke', (context) => {
  endTokens('access');
  endTokens('refresh');
  return context.body(null, 204);
});

for (const [name, { begin }] of Object.entries(beginnings)) {
  routes.post(`/people/:id/${name}`, (context) => {
    begin(accountById(context.req.param('id') ?? '') ?? refuse(404, 'person_not_found'));
    return context.body(null, 204);
  });
}

/** How the person's identity check ended. */
routes.put('/people/:id/verification', async (context) => {
  const account = accountById(context.req.param('id')) ?? refuse(404, 'person_not_found');
  recordVerification(account, await readBody<IdentityVerification>(context));
  return context.body(null, 204);
});
