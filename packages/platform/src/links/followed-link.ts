import { sha256 } from '@noble/hashes/sha2.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { Linking } from 'react-native';
import { keyValueStore } from '#/platform/src/key-value-store';

const FOLLOWED = 'followed-link';

/** To be called before the app loads anew: the phone would hand out the link that has opened it once more. */
export async function noteFollowedLink(): Promise<void> {
  const url = await Linking.getInitialURL();
  if (url) await keyValueStore.setItem(FOLLOWED, digest(url));
}

export async function getNewLink(): Promise<string | null> {
  const [url, followed] = await Promise.all([Linking.getInitialURL(), keyValueStore.getItem(FOLLOWED)]);
  if (followed) await keyValueStore.removeItem(FOLLOWED);
  return url && digest(url) === followed ? null : url;
}

/** A link can log somebody in, and the store is not encrypted. */
const digest = (url: string) => bytesToHex(sha256(utf8ToBytes(url)));
