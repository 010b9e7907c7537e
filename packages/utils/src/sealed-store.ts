import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { keyValueStore } from '#/platform/src/key-value-store';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { inThisSession } from './async/session-scope';
import { encrypt } from './field-cipher/encrypt';
import { decrypt } from './field-cipher/field-cipher';
import { createLogger } from './logging/create-logger';
import { takeFormerDrafts } from './take-former-drafts';

const log = createLogger('utils/src/sealed-store');

/** An older version of the app would show what it finds under its own keys as it stands. */
const PREFIX = '@@Drelm/Sealed/';

export interface SealedEntry {
  /** The user who has written it. */
  owner: string | undefined;
  id: string;
  /** Whatever JSON can hold. */
  value: unknown;
}

/**
 * Keeps on the device what has to outlast a screen, sealed with the key of the app's state, for the user who has written it.
 * The names tell nothing either. Each call waits for the key and then writes at once, so that writes keep their order.
 */
export class SealedStore {
  private key: string | undefined;
  private former: Promise<void> | undefined;
  /** Where the device gives no key, nothing is stored in the clear: it lasts until the app is closed. */
  private readonly unstored = new Map<string, SealedEntry>();
  /** By its name on the device, what was last sealed or opened there: it isn't opened again. Readers get a copy of their own. */
  private readonly opened = new Map<string, { sealed: string; text: string }>();

  /** Nothing is written any more once the session has ended. */
  async write(id: string, value: unknown): Promise<void> {
    const isSameSession = inThisSession();
    const entry: SealedEntry = { owner: getOwner(), id, value };
    const key = await this.readKey();
    if (!isSameSession()) return;
    if (key === undefined) {
      this.unstored.set(id, entry);
      return;
    }
    this.unstored.delete(id);
    const name = nameOf(entry, key);
    if (value === undefined) {
      this.opened.delete(name);
      return keyValueStore.removeItem(name);
    }
    const text = JSON.stringify(entry);
    const sealed = encrypt(text, key);
    this.opened.set(name, { sealed, text });
    return keyValueStore.setItem(name, sealed);
  }

  async read(id: string): Promise<unknown> {
    const owner = getOwner();
    const key = await this.readKey();
    const unstored = this.unstored.get(id);
    if (key === undefined || unstored) return unstored?.owner === owner ? unstored?.value : undefined;
    const name = nameOf({ owner, id }, key);
    const sealed = await keyValueStore.getItem(name);
    return sealed ? this.open(name, sealed, key)?.value : undefined;
  }

  async readAll(): Promise<SealedEntry[]> {
    const owner = getOwner();
    const stored = (await this.readStored()).map(([, entry]) => entry).filter(({ id }) => !this.unstored.has(id));
    const entries = [...stored, ...this.unstored.values()];
    return entries.filter((entry) => entry.owner === owner && entry.value !== undefined);
  }

  /** Whoever's login has expired finds their own again, unless somebody else has logged in since. */
  async clearOthers(): Promise<void> {
    const owner = getOwner();
    for (const [id, entry] of this.unstored) if (owner !== undefined && entry.owner !== owner) this.unstored.delete(id);
    const others = (await this.readStored()).filter(([, entry]) => owner !== undefined && entry.owner !== owner);
    if (others.length > 0) await keyValueStore.multiRemove(others.map(([name]) => name));
  }

  async clear(): Promise<void> {
    this.unstored.clear();
    this.opened.clear();
    const names = await findNames();
    if (names.length > 0) await keyValueStore.multiRemove(names);
    // Without the key nobody has sealed what a former version left in the clear. A browser that gives none may refuse files, too.
    await takeFormerDrafts(async () => {}).catch((error) =>
      log.warn('What a former version has kept could not be deleted', error),
    );
  }

  private async readStored(): Promise<[name: string, entry: SealedEntry][]> {
    const key = await this.readKey();
    if (key === undefined) return [];
    const stored = await keyValueStore.multiGet(await findNames());
    return stored.flatMap(([name, sealed]) => {
      const entry = sealed && this.open(name, sealed, key);
      return entry ? [[name, entry]] : [];
    });
  }

  private open(name: string, sealed: string, key: string): SealedEntry | undefined {
    try {
      const known = this.opened.get(name);
      const text = known?.sealed === sealed ? known.text : decrypt(sealed, key);
      this.opened.set(name, { sealed, text });
      return JSON.parse(text) as SealedEntry;
    } catch (error) {
      log.warn('Something that was kept could not be opened', error);
      return undefined;
    }
  }

  /** Asked again at the next call where the device can't give it now. */
  private async readKey(): Promise<string | undefined> {
    this.key ??= (await Container.getInstance(Ids.EncryptionManager).getStoreKey()).secretKey ?? undefined;
    if (this.key === undefined) return undefined;
    this.former ??= sealFormerDrafts(this.key);
    await this.former;
    return this.key;
  }
}

export const sealedStore = new SealedStore();

async function sealFormerDrafts(key: string): Promise<void> {
  const owner = getOwner();
  const isSameSession = inThisSession();
  try {
    await takeFormerDrafts(async (drafts) => {
      const entries = drafts.map((draft): SealedEntry => ({ owner, ...draft }));
      const sealed = entries.map((entry): [string, string] => [
        nameOf(entry, key),
        encrypt(JSON.stringify(entry), key),
      ]);
      if (owner !== undefined && isSameSession()) await keyValueStore.multiSet(sealed);
    });
  } catch (error) {
    log.warn('What a former version has kept could not be sealed', error);
  }
}

const getOwner = () => Container.getInstance(Ids.UserProvider).userId || undefined;

const nameOf = ({ owner, id }: Pick<SealedEntry, 'owner' | 'id'>, key: string) =>
  PREFIX + bytesToHex(sha256(utf8ToBytes([key, owner, id].join('/'))));

const findNames = async () => (await keyValueStore.getAllKeys()).filter((name) => name.startsWith(PREFIX));
