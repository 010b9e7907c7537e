import type { LiveChannelKeys } from '#/wire/src/users';
import { refuse } from '../../core/refuse';

/** They outlast a restart of the backend, because the running app doesn't ask for them again. */
export function liveKeysOf(userId: string): LiveChannelKeys {
  return { auth_key: `live-${userId}`, subscribe_key: 'local' };
}

/** A user's key opens the channels "<user id>.<chat id>", to a client that goes by that user's id. */
export function requireLiveAccess(keys: Partial<LiveChannelKeys>, userId: string, channels: string[]): void {
  const issued = liveKeysOf(userId);
  if (keys.subscribe_key !== issued.subscribe_key) refuse(400, 'invalid_subscribe_key');
  // A client that listens to nothing names the channels ",".
  const hasForeign = channels.some((channel) => channel && !channel.startsWith(`${userId}.`));
  if (keys.auth_key !== issued.auth_key || hasForeign) refuse(403, 'forbidden');
}
