import { Hono } from 'hono';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import type { SignedIn } from '../../people/signed-in';

export const messagingRoutes = new Hono<SignedIn>();

messagingRoutes.post('/v1/users/authenticate', async (context) => {
  const { users = [] } = await readBody<{ users: string[] }>(context);
  if (users.some((id) => id !== context.var.account.user._id)) refuse(403, 'not_yours');
  return context.json({ tokens: users.map((id) => ({ token: `video-${id}` })), api_key: 'local' });
});

messagingRoutes.get('/v1/languages', (context) =>
  context.json([
    { id: 'es', language_name: 'Spanish', language_native_name: 'Español' },
    { id: 'pt', language_name: 'Portuguese', language_native_name: 'Português' },
    { id: 'zh', language_name: 'Chinese', language_native_name: '中文' },
    { id: 'vi', language_name: 'Vietnamese', language_native_name: 'Tiếng Việt' },
  ]),
);
