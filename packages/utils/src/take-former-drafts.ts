import { files } from '#/platform/src/files';
import { keyValueStore } from '#/platform/src/key-value-store';

/** Where former versions kept all that was unfinished, in the clear. */
const PREFIX = '@@Drelm/Message/draft/';
const PHOTOS = `${files.cacheFolder}/photo-drafts`;

/** What still outlasts a screen: answers that weren't confirmed, payments, an order, what a registration has to know. */
const KEPT = /\/unsent\/|^payments\/|^treatment-order$|^identity\/verdict\/|^account\/selfie-taken$/;

interface Draft {
  id: string;
  value: unknown;
}

/** Hands over what a former version has left of it, and deletes the rest. */
export async function takeFormerDrafts(keep: (entries: Draft[]) => Promise<void>): Promise<void> {
  const keys = (await keyValueStore.getAllKeys()).filter((key) => key.startsWith(PREFIX));
  if (keys.length > 0) {
    const drafts = await keyValueStore.multiGet(keys);
    await keep(drafts.flatMap(([key, text]) => toEntry(key.slice(PREFIX.length), text ?? '')));
    await keyValueStore.multiRemove(keys);
  }
  await files.remove(PHOTOS);
}

function toEntry(id: string, text: string): Draft[] {
  // The text box of a chat has the chat's id alone, and holds what was typed.
  if (!id.includes('/') && !KEPT.test(id)) return text && !isRecord(text) ? [{ id, value: text }] : [];
  return KEPT.test(id) && isRecord(text) ? [{ id, value: JSON.parse(text) }] : [];
}

function isRecord(text: string): boolean {
  try {
    const value: unknown = JSON.parse(text);
    return typeof value === 'object' && value !== null;
  } catch {
    return false;
  }
}
