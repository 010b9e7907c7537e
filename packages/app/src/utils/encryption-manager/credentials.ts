import { random } from '#/platform/src/random';
import { secureStorage } from '#/platform/src/secure-storage';
import type { Credentials } from '#/platform/src/secure-storage/types';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { inTurn } from './in-turn';

/** False when there is no entry, and also when the storage can't be read. */
export async function getCredentials(server: string): Promise<Credentials | false> {
  try {
    return (await readEntry(server)) ?? false;
  } catch (error) {
    report(error, `getCredentials/${server}`);
    return false;
  }
}

/** For callers that must know an unreadable storage from a missing entry: it rejects. */
export function readEntry(server: string): Promise<Credentials | undefined> {
  return inTurn(server, () => secureStorage.read(server));
}

export async function setCredentials(server: string, username: string, password: string): Promise<boolean> {
  try {
    await inTurn(server, () => secureStorage.write(server, { username, password }));
    return true;
  } catch (error) {
    report(error, `setCredentials/${server}-${username}`);
    await probeStorage().catch((failure) => report(failure, `setCredentials/${server}-${username}`, 'diag/'));
    return false;
  }
}

export async function resetCredentials(server: string): Promise<boolean> {
  try {
    await inTurn(server, () => secureStorage.remove(server));
    return true;
  } catch (error) {
    report(error, `resetCredentials/${server}`);
    return false;
  }
}

/** Shows in the reports whether the storage fails as a whole or only for one entry. What it wrote last stays there. */
async function probeStorage(): Promise<void> {
  const server = random.uuid();
  const probe = { username: 'probe', password: 'probe' };
  await secureStorage.write(server, probe);
  await secureStorage.remove(server);
  await secureStorage.write(server, probe);
}

function report(error: unknown, place: string, prefix = ''): void {
  Container.getInstance(Ids.ChatExternals).notifyException({
    error,
    context: `${prefix}utils/encryption-manager/${place}`,
  });
}
