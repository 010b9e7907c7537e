import { keyValueStore } from '#/platform/src/key-value-store';
import { createLogger } from '../logging/create-logger';

const log = createLogger('utils/src/chats/drafts');

const PREFIX = '@@Drelm/Message/draft/';

/** Where the key-value store keeps what the member has typed in a chat and not yet sent. */
export function draftKey(chatId: string): string {
  return `${PREFIX}${chatId}`;
}

/** Under which the answer to a message is kept. Nothing where the message isn't in a chat yet. */
export function answerDraftId({ chatId, _id }: { chatId?: string; _id?: string }): string | undefined {
  return chatId && _id && `${chatId}/${_id}`;
}

/** Keeps what was entered in more than one field, until it is sent and nothing is left to keep. */
export function keepDraft(id: string, entered: object | undefined): void {
  const key = draftKey(id);
  const written = entered ? keyValueStore.setItem(key, JSON.stringify(entered)) : keyValueStore.removeItem(key);
  written.catch((error) => log.warn('A draft could not be kept', error));
}

export async function readDraft<Entered extends object>(id: string): Promise<Entered | undefined> {
  try {
    const entered = await keyValueStore.getItem(draftKey(id));
    return entered ? JSON.parse(entered) : undefined;
  } catch (error) {
    log.warn('A draft could not be read', error);
    return undefined;
  }
}

/** A chat's entry stays when its field has been emptied. */
export async function hasUnsentDraft(): Promise<boolean> {
  const written = (await draftKeys()).filter((key) => !key.startsWith(draftKey(PAYMENTS)));
  const drafts = await keyValueStore.multiGet(written);
  return drafts.some(([, entered]) => entered);
}

/** What is kept of payments that are under way begins with this. The member has written nothing of it. */
export const PAYMENTS = 'payments/';

/** All whose ids begin with this. */
export async function readDrafts<Entered extends object>(folder: string): Promise<Entered[]> {
  try {
    const keys = (await draftKeys()).filter((key) => key.startsWith(draftKey(folder)));
    const drafts = await Promise.all(keys.map((key) => readDraft<Entered>(key.slice(PREFIX.length))));
    return drafts.filter((draft) => draft !== undefined);
  } catch (error) {
    log.warn('The drafts could not be read', error);
    return [];
  }
}

/** Drafts tell of the member's health and are stored unencrypted, so none outlives the session. */
export async function forgetDrafts(): Promise<void> {
  const keys = await draftKeys();
  if (keys.length > 0) await keyValueStore.multiRemove(keys);
}

const draftKeys = async () => (await keyValueStore.getAllKeys()).filter((key) => key.startsWith(PREFIX));
