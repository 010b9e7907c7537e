import { Hono } from 'hono';
import { refreshPair, revokeToken } from '../../people/tokens';

export const tokenRoutes = new Hono();

tokenRoutes.post('/users/tokens/refresh', async (context) =>
  context.json(await refreshPair(context.req.header('authorization'))),
);

tokenRoutes.post('/users/tokens/access_revoke', async (context) => {
  await revokeToken(context.req.header('authorization'), 'access');
  return context.body(null, 204);
});

tokenRoutes.post('/users/tokens/refresh_revoke', async (context) => {
  await revokeToken(context.req.header('authorization'), 'refresh');
  return context.body(null, 204);
});
