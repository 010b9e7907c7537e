import { Hono } from 'hono';
import type { ClientConfig, RegisteredUser, UserRegistration } from '#/wire/src/users';
import { newId } from '../../core/new-id';
import { readBody } from '../../core/read-body';
import { createVisitor } from '../../people/accounts';
import { PRIVACY_PRACTICES_VERSION, TERMS_VERSION } from '../../people/people';
import { issuePair, refreshPair } from '../../people/tokens';
import { type ContentContext, staticContent } from '../content/static-content';
import { publicKey } from './path-key';

/** What the app asks for before anybody has logged in. */
export const publicRoutes = new Hono();

publicRoutes.get('/pubkey', (context) => context.text(publicKey()));

/** The oldest version of the app that may still run. */
publicRoutes.get('/gosv', (context) => context.text('1.0.0'));

/** The legal texts in force, which visitors accept, too. */
publicRoutes.get('/api/v2/client_config', (context) => {
  const config: ClientConfig = { tos: { version: TERMS_VERSION }, nopp: { version: PRIVACY_PRACTICES_VERSION } };
  return context.json(config);
});

publicRoutes.post('/users/tokens/refresh', async (context) =>
  context.json(await refreshPair(context.req.header('authorization'))),
);

publicRoutes.post('/api/v2/users', async (context) => {
  const { profile, settings } = await readBody<UserRegistration>(context);
  const { user } = createVisitor({ profile, settings });
  const registered: RegisteredUser = {
    _id: user._id,
    name: user.name,
    install_id: newId('install'),
    deviceToken: newId('device'),
    member_id: user.member_id,
    ...(await issuePair(user._id, 'drelm_app', 'main')),
  };
  return context.json(registered);
});

publicRoutes.post('/content/static_with_context', async (context) => {
  const { contentKeys = {}, contentContext = {} } = await readBody<{
    contentKeys: Record<string, string[]>;
    contentContext: ContentContext;
  }>(context);
  return context.json(staticContent(contentKeys, contentContext, new URL(context.req.url).origin));
});
