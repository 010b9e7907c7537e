import type { LiveChannelKeys } from '#/wire/src/users';
import { refuse } from '../../core/refuse';
import { seeded } from '../../core/seeded';

/** How often all keys have run out. */
const generation = seeded(() => ({ number: 1 }));

export function liveKeysOf(userId: string): LiveChannelKeys {
  return { auth_key: `live-${userId}-${generation.current.number}`, subscribe_key: 'local' };
}

/** What a client waits for with the former key still comes, as with the real service. Its next request is refused. */
export function endLiveKeys(): void {
  generation.current.number += 1;
}

/** A user's key opens the channels "<user id>.<chat id>", to a client that goes by that user's id. */
export function requireLiveAccess(keys: Partial<LiveChannelKeys>, userId: string, channels: string[]): void {
  const issued = liveKeysOf(userId);
  if (keys.subscribe_key !== issued.subscribe_key) refuse(400, 'invalid_subscribe_key');
  // A client that listens to nothing names the channels ",".
  const hasForeign = channels.some((channel) => channel && !channel.startsWith(`${userId}.`));
  if (keys.auth_key !== issued.auth_key || hasForeign) refuse(403, 'forbidden');
}
