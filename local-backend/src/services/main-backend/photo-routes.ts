import { Hono } from 'hono';
import type { PhotoUpload } from '#/wire/src/users';
import { newId } from '../../core/new-id';
import { readBody } from '../../core/read-body';
import { refuse } from '../../core/refuse';
import type { SignedIn } from '../../people/signed-in';
import { signUpload } from '../uploads/uploads-service';

const ACCEPTED = ['image/jpeg', 'image/png', 'application/pdf'];

/** Where the app may put a photo. */
export const photoRoutes = new Hono<SignedIn>();

photoRoutes.post('/photos/sign', async (context) => {
  const { mime_type: type = 'image/jpeg', prefix = 'photo' } = await readBody<{ mime_type: string; prefix: string }>(
    context,
  );
  if (!ACCEPTED.includes(type)) refuse(400, 'Unsupported file type');
  const id = newId(prefix);
  const address = `${new URL(context.req.url).origin}/zelk-uploads/${encodeURIComponent(id)}`;
  const upload: PhotoUpload = { upload_url: `${address}?${signUpload(id)}`, download_url: address, id };
  return context.json(upload);
});
