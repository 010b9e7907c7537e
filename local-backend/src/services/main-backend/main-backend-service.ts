import { Hono } from 'hono';
import { refuse } from '../../core/refuse';
import { decryptPathId } from './path-key';
import { plainRoutes } from './plain-routes';

const routes = new Hono();

/** Users, family, chats and health records. */
export const mainBackendService = { path: '/main', routes };

/** Ids in paths come encrypted or plain. The routes behind this one only see plain ones. */
routes.all('*', async (context) => {
  const { method, raw } = context.req;
  const url = new URL(raw.url);
  url.pathname = url.pathname
    .replace(/^\/main/, '')
    .split('/')
    .map(toPlain)
    .join('/');
  const hasBody = method !== 'GET' && method !== 'HEAD';
  const body = hasBody ? await context.req.arrayBuffer() : undefined;
  return plainRoutes.fetch(new Request(url, { method, headers: raw.headers, body }));
});

function toPlain(segment: string): string {
  if (!segment.startsWith('e_')) return segment;
  try {
    return encodeURIComponent(decryptPathId(decodeURIComponent(segment)));
  } catch {
    return refuse(400, 'unreadable_id');
  }
}
