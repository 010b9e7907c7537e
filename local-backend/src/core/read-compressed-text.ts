import { gunzipSync, inflateSync } from 'node:zlib';
import type { Context } from 'hono';

/** The body of a vendor's phone client, which may pack what it sends. */
export async function readCompressedText(context: Context): Promise<string> {
  const bytes = Buffer.from(await context.req.arrayBuffer());
  const encoding = context.req.header('content-encoding');
  if (encoding === 'gzip') return gunzipSync(bytes).toString();
  return (encoding === 'deflate' ? inflateSync(bytes) : bytes).toString();
}
