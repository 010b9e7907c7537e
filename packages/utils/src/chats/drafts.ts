import { keyValueStore } from '#/platform/src/key-value-store';

const PREFIX = '@@Drelm/Message/draft/';

/** Where the key-value store keeps what the member has typed in a chat and not yet sent. */
export function draftKey(chatId: string): string {
  return `${PREFIX}${chatId}`;
}

/** Drafts tell of the member's health and are stored unencrypted, so none outlives the session. */
export async function forgetDrafts(): Promise<void> {
  const keys = (await keyValueStore.getAllKeys()).filter((key) => key.startsWith(PREFIX));
  if (keys.length > 0) await keyValueStore.multiRemove(keys);
}
