/*
 * Signs and checks the HS256 tokens that tell the video service's callers apart. A request needs
 * both the app key and a valid token with a string `user_id`; otherwise it ends in a 401.
 */
import type { Context } from 'hono';
import { sign, verify } from 'hono/jwt';
import { refuse } from '../../core/refuse';

const SECRET = 'local-video-service';
/**
 * In seconds, the unit of `exp`: a token lasts one hour.
 */
const LIFETIME = 60 * 60;

/** The app's, which goes with every request. */
export const VIDEO_KEY = 'local';

export function issueVideoToken(userId: string): Promise<string> {
  return sign({ user_id: userId, exp: Math.floor(Date.now() / 1000) + LIFETIME }, SECRET, 'HS256');
}

/** Whose request it is. */
export async function readVideoUser({ req }: Context): Promise<string> {
  if (req.header('x-api-key') !== VIDEO_KEY) return refuse(401, 'unknown_app');
  const token = req.header('authorization')?.replace(/^bearer /i, '') ?? '';
  const { user_id } = await verify(token, SECRET, 'HS256').catch(() => refuse(401, 'invalid_token'));
  return typeof user_id === 'string' ? user_id : refuse(401, 'invalid_token');
}
