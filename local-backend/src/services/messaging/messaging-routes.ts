/*
 * Issues video tokens for the signed-in user, together with the key they go with, and lists the
 * languages on offer.
 */
import { Hono } from 'hono';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import type { SignedIn } from '../../people/signed-in';
import { issueVideoToken, VIDEO_KEY } from '../video/video-keys';

export const messagingRoutes = new Hono<SignedIn>();

messagingRoutes.post('/v1/users/authenticate', async (context) => {
  const { users = [] } = await readBody<{ users: string[] }>(context);
  // One foreign id refuses the whole request, before any token is made. An empty list passes and
  // gets the key with no tokens.
  if (users.some((id) => id !== context.var.account.user._id)) refuse(403, 'not_yours');
  // Promise.all keeps the order, so tokens line up with the ids sent.
  const tokens = await Promise.all(users.map(async (id) => ({ token: await issueVideoToken(id) })));
  return context.json({ tokens, api_key: VIDEO_KEY });
});

messagingRoutes.get('/v1/languages', (context) =>
  context.json([
    { id: 'es', language_name: 'Spanish', language_native_name: 'Español' },
    { id: 'pt', language_name: 'Portuguese', language_native_name: 'Português' },
    { id: 'zh', language_name: 'Chinese', language_native_name: '中文' },
    { id: 'vi', language_name: 'Vietnamese', language_native_name: 'Tiếng Việt' },
  ]),
);
