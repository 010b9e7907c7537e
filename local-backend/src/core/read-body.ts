import type { Context } from 'hono';
import { refuse } from './refuse';

/** The JSON body. Nothing in it is certain: a field may be missing, and so may the whole body. */
export async function readBody<Body extends object>(context: Context): Promise<Partial<Body>> {
  const text = await context.req.text();
  if (!text) return {};
  try {
    return JSON.parse(text);
  } catch {
    return refuse(400, 'not_json');
  }
}
