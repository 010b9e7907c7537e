import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import { clock } from '../../core/clock';
import { refuse } from '../../core/refuse';
import { seeded } from '../../core/seeded';

const LARGEST = 10 * 1024 * 1024;
const PERMITTED_FOR = 15 * 60_000;

const routes = new Hono();

/** The bucket of signed uploads. The address is the permission. */
export const uploadsService = { path: '/zelk-uploads', routes };

const files = seeded(() => new Map<string, ArrayBuffer>());

/** Addresses that were signed and not yet used, by the id of their file. */
const permits = seeded(() => new Map<string, { signature: string; expiresAt: number }>());

/** The query that permits one upload of the file, for a quarter of an hour. */
export function signUpload(id: string): string {
  const signature = randomUUID();
  permits.current.set(id, { signature, expiresAt: clock.now() + PERMITTED_FOR });
  return `signature=${signature}`;
}

routes.put('/:id', async (context) => {
  const id = context.req.param('id');
  const bytes = await context.req.arrayBuffer();
  const permit = permits.current.get(id);
  if (!permit || permit.signature !== context.req.query('signature')) refuse(403, 'signature_mismatch');
  if (clock.now() > permit.expiresAt) refuse(403, 'signature_expired');
  if (bytes.byteLength === 0) refuse(400, 'empty_file');
  if (bytes.byteLength > LARGEST) refuse(413, 'too_large');
  permits.current.delete(id);
  files.current.set(id, bytes);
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
