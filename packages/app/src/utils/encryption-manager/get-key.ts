import { random } from '#/platform/src/random';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { oneRunAtATime } from '#/utils/src/async/one-run-at-a-time';
import { getCredentials, readEntry, setCredentials } from './credentials';

const SERVER = '@Drelm/AESKeyServer_PersistedStore';
const USER_NAME = '@Drelm/AESKeyUsenrname_PersistedStore';

interface StoreKey {
  /** Null when it can be neither read nor created. */
  secretKey: string | null;
  /** Created by this call: whatever was encrypted before can't be read any more. */
  isNew: boolean;
}

/**
 * Key of the persisted state store, created when it is first asked for. Only a storage that says that there is no entry
 * gets a new one; one that can't be read now may still hold the key to all that the app has kept.
 */
export const getKey = oneRunAtATime(async (): Promise<StoreKey> => {
  try {
    const entry = await readEntry(SERVER);
    if (entry) return { secretKey: entry.password, isNew: false };
  } catch (error) {
    Container.getInstance(Ids.ChatExternals).notifyException({ error, context: 'utils/encryption-manager/getKey' });
    return { secretKey: null, isNew: false };
  }
  const isNew = await setCredentials(SERVER, USER_NAME, random.uuid());
  const created = isNew && (await getCredentials(SERVER));
  return { secretKey: created ? created.password : null, isNew };
});
