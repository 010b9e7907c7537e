import { sha256 } from '@noble/hashes/sha2.js';
import { cipher } from '#/platform/src/cipher';
import { files } from '#/platform/src/files';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { createLogger } from '../logging/create-logger';

const log = createLogger('utils/src/chats/photo-drafts');

/** No phone copies its cache into a backup. */
const FOLDER = `${files.cacheFolder}/photo-drafts`;
/** Holds when the latest draft was kept. */
const KEPT_AT = `${FOLDER}/kept-at`;
/** Whoever comes back later photographs their documents again. */
const LIFETIME = 3 * 24 * 60 * 60 * 1000;

/** One after the other, or what is removed could take along what was kept since. */
let last: Promise<unknown> = Promise.resolve();

function inTurn<Result>(step: () => Promise<Result>): Promise<Result> {
  const run = last.then(step);
  last = run.catch(() => undefined);
  return run;
}

/**
 * Keeps what was entered together with photos of documents and faces: encrypted, as the app's state is, and in files, as the
 * key-value store of some phones has no room for it.
 */
export function keepPhotoDraft(id: string, entered: object | undefined): void {
  const path = pathOf(id);
  const keep = async () => {
    if (!entered) return files.remove(path);
    await files.writeBase64(path, await cipher.seal(JSON.stringify(entered), await readKey()));
    await files.writeText(KEPT_AT, String(Date.now()));
  };
  inTurn(keep).catch((error) => log.warn('A photo could not be kept', error));
}

export function readPhotoDraft<Entered extends object>(id: string): Promise<Entered | undefined> {
  return inTurn(async () => {
    const path = pathOf(id);
    if (!(await files.exists(path))) return undefined;
    return JSON.parse(await cipher.open(await files.readBase64(path), await readKey()));
  }).catch((error) => {
    log.warn('A photo could not be read again', error);
    return undefined;
  });
}

export const forgetPhotoDrafts = (): Promise<void> => inTurn(() => files.remove(FOLDER));

/** For those that nobody came back for. */
export async function forgetOldPhotoDrafts(now = Date.now()): Promise<void> {
  const isOld = await inTurn(
    async () => (await files.exists(KEPT_AT)) && now - Number(await files.readText(KEPT_AT)) > LIFETIME,
  );
  if (isOld) await forgetPhotoDrafts();
}

async function readKey(): Promise<Uint8Array> {
  const { secretKey } = await Container.getInstance(Ids.EncryptionManager).getStoreKey();
  if (!secretKey) throw new Error('The key of the app’s state can’t be had');
  return sha256(new TextEncoder().encode(secretKey));
}

const pathOf = (id: string) => `${FOLDER}/${id.replaceAll(/[^\w-]/g, '-')}`;
