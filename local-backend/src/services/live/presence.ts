import { seeded } from '../../core/seeded';
import { pushLiveMessage } from './live-messages';

const present = seeded<Map<string, Set<string>>>(() => new Map());
const PRESENCE_SUFFIX = '-pnpres';

/** Who listens, by channel. */
export function listeners(): Record<string, string[]> {
  return Object.fromEntries([...present.current].map(([channel, users]) => [channel, [...users]]));
}

export function join(channels: string[], user: string): void {
  for (const channel of channels.filter((name) => !name.endsWith(PRESENCE_SUFFIX))) {
    const users = present.current.get(channel) ?? new Set();
    if (users.has(user)) continue;
    present.current.set(channel, users.add(user));
    announce('join', channel, user, users.size);
  }
}

export function leave(channels: string[], user: string): void {
  for (const channel of channels) {
    const users = present.current.get(channel);
    if (!users?.delete(user)) continue;
    if (!users.size) present.current.delete(channel);
    announce('leave', channel, user, users.size);
  }
}

function announce(action: string, channel: string, uuid: string, occupancy: number): void {
  pushLiveMessage(`${channel}${PRESENCE_SUFFIX}`, {
    action,
    uuid,
    occupancy,
    timestamp: Math.floor(Date.now() / 1000),
  });
}
