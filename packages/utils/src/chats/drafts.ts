import { keyValueStore } from '#/platform/src/key-value-store';
import { createLogger } from '../logging/create-logger';
import { forgetPhotoDrafts } from './photo-drafts';

const log = createLogger('utils/src/chats/drafts');

const PREFIX = '@@Drelm/Message/draft/';
const UNSENT = '/unsent';

/** Where the key-value store keeps what the member has typed in a chat and not yet sent. */
export function draftKey(chatId: string): string {
  return `${PREFIX}${chatId}`;
}

/** Under which the answer to a message is kept. Nothing where the message isn't in a chat yet. */
export function answerDraftId({ chatId, _id }: { chatId?: string; _id?: string }): string | undefined {
  return chatId && _id && `${chatId}/${_id}`;
}

/** Under which a chat keeps the answers that the server hasn't confirmed. */
export const unsentIn = (chatId: string) => `${chatId}${UNSENT}`;

/** The chats with such answers. */
export async function chatsWithUnsent(): Promise<string[]> {
  const keys = (await draftKeys()).filter((key) => key.endsWith(UNSENT));
  return keys.map((key) => key.slice(PREFIX.length, -UNSENT.length));
}

interface TextBox {
  /** Somebody is in the middle of a sentence. */
  draft: { isBeingWritten: boolean };
  /** Words that could not be sent come back. */
  takeBack: (words: string) => void;
}

/** By chat: the text box that is open. */
const textBoxes = new Map<string, TextBox>();

/** Returns what closes it. */
export function openTextBox(chatId: string, textBox: TextBox): () => void {
  textBoxes.set(chatId, textBox);
  return () => {
    if (textBoxes.get(chatId) === textBox) textBoxes.delete(chatId);
  };
}

export const isBeingWrittenIn = (chatId: string): boolean => textBoxes.get(chatId)?.draft.isBeingWritten ?? false;

/** The member has chosen to do something else. */
export function stopWritingIn(chatId: string): void {
  const textBox = textBoxes.get(chatId);
  if (textBox) textBox.draft.isBeingWritten = false;
}

/** Puts words that could not be sent into the chat's text box again, before what has been typed since. */
export async function giveBack(chatId: string, words: string): Promise<void> {
  const textBox = textBoxes.get(chatId);
  if (!words || textBox) return textBox?.takeBack(words);
  try {
    const typed = await keyValueStore.getItem(draftKey(chatId));
    await keyValueStore.setItem(draftKey(chatId), beforeTyped(words, typed));
  } catch (error) {
    log.error('Words that were not sent could not be given back', error);
  }
}

export function beforeTyped(words: string, typed: string | null): string {
  return typed ? `${words}\n${typed}` : words;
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

/** Words that stand in a field, or that the server hasn't confirmed. A form is kept beyond its sending, and says nothing. */
export async function hasUnsentDraft(): Promise<boolean> {
  const drafts = await keyValueStore.multiGet(await draftKeys());
  return drafts.some(([key, entered]) => entered && (key.endsWith(UNSENT) || !isRecord(entered)));
}

function isRecord(entered: string): boolean {
  try {
    return typeof JSON.parse(entered) === 'object';
  } catch {
    return false;
  }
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
  const photos = forgetPhotoDrafts();
  const keys = await draftKeys();
  if (keys.length > 0) await keyValueStore.multiRemove(keys);
  await photos;
}

const draftKeys = async () => (await keyValueStore.getAllKeys()).filter((key) => key.startsWith(PREFIX));
