import { Hono } from 'hono';
import { refuse } from '../../core/refuse';
import { seeded } from '../../core/seeded';

const LARGEST = 10 * 1024 * 1024;

const routes = new Hono();

/** The bucket of signed uploads. The address is the permission. */
export const uploadsService = { path: '/zelk-uploads', routes };

const files = seeded(() => new Map<string, ArrayBuffer>());

routes.put('/:id', async (context) => {
  const bytes = await context.req.arrayBuffer();
  if (bytes.byteLength > LARGEST) refuse(413, 'too_large');
  files.current.set(context.req.param('id'), bytes);
  return context.json({ size: bytes.byteLength });
});

routes.get('/:id', (context) => {
  const bytes = files.current.get(context.req.param('id')) ?? refuse(404, 'no_file');
  return context.body(bytes, 200, { 'content-type': kindOf(new Uint8Array(bytes)) });
});

/** The upload says "octet-stream" of everything; a picture view needs to know better. */
function kindOf([first, second]: Uint8Array): string {
  if (first === 0xff && second === 0xd8) return 'image/jpeg';
  if (first === 0x89 && second === 0x50) return 'image/png';
  if (first === 0x25 && second === 0x50) return 'application/pdf';
  return 'application/octet-stream';
}
