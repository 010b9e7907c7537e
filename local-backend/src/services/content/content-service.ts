import { Hono } from 'hono';
import { withBackendAddress } from './backend-address';
import type { ContentRecord } from './content-entry';
import { changesSince } from './content-store';
import { pictures } from './pictures';

const routes = new Hono();

/** Texts, medical content and pictures, as Contentful's client synchronises them. */
export const contentService = { path: '/content', routes };

routes.get('/spaces/:space/environments/:environment/sync', (context) => {
  const { changed, deleted, token } = changesSince(context.req.query('sync_token'));
  const { origin, pathname } = new URL(context.req.url);
  return context.json({
    sys: { type: 'Array' },
    items: [...withBackendAddress(changed, origin), ...deleted.map(describeDeletion)],
    nextSyncUrl: `${origin}${pathname}?sync_token=${token}`,
  });
});

routes.get('/pictures/:file', (context) => {
  const picture = pictures[context.req.param('file').replace('.svg', '')];
  return picture ? context.body(picture.svg, 200, { 'Content-Type': 'image/svg+xml' }) : context.notFound();
});

function describeDeletion({ sys }: ContentRecord) {
  return { sys: { id: sys.id, type: sys.type === 'Asset' ? 'DeletedAsset' : 'DeletedEntry' } };
}
