import { keyValueStore } from '#/platform/src/key-value-store';
import { forgetPhotoDrafts } from './chats/photo-drafts';
import { createLogger } from './logging/create-logger';

const log = createLogger('utils/src/unfinished');

/**
 * What the member has begun and not finished is kept below this key until the session ends: drafts of messages, after which
 * it is named, answers, forms, payments, the verdict on an identity. Under another key an update of the app would lose it.
 */
const PREFIX = '@@Drelm/Message/draft/';
const UNSENT = '/unsent/';

/** In the key-value store. What is typed in a chat has the chat's id. */
export function keyOfUnfinished(id: string): string {
  return `${PREFIX}${id}`;
}

/** Under which the answer to a message is kept. Nothing where the message isn't in a chat yet. */
export function answerDraftId({ chatId, _id }: { chatId?: string; _id?: string }): string | undefined {
  return chatId && _id && `${chatId}/${_id}`;
}

/** What a chat keeps of the answers that the server hasn't confirmed begins with this. */
export const unsentIn = (chatId: string) => `${chatId}${UNSENT}`;

/** The chats with such answers. */
export async function chatsWithUnsent(): Promise<string[]> {
  const keys = (await unfinishedKeys()).filter((key) => key.includes(UNSENT));
  return [...new Set(keys.map((key) => key.slice(PREFIX.length, key.indexOf(UNSENT))))];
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
export async function returnWords(chatId: string, words: string): Promise<void> {
  const textBox = textBoxes.get(chatId);
  if (!words || textBox) return textBox?.takeBack(words);
  try {
    const typed = await keyValueStore.getItem(keyOfUnfinished(chatId));
    await keyValueStore.setItem(keyOfUnfinished(chatId), beforeTyped(words, typed));
  } catch (error) {
    log.error('Words that were not sent could not be given back', error);
  }
}

export function beforeTyped(words: string, typed: string | null): string {
  return typed ? `${words}\n${typed}` : words;
}

/** Keeps what was entered in more than one field, until it is sent and nothing is left to keep. */
export function keepUnfinished(id: string, entered: object | undefined): void {
  const key = keyOfUnfinished(id);
  const written = entered ? keyValueStore.setItem(key, JSON.stringify(entered)) : keyValueStore.removeItem(key);
  written.catch((error) => log.warn('What is unfinished could not be kept', error));
}

export async function readUnfinished<Entered extends object>(id: string): Promise<Entered | undefined> {
  try {
    const entered = await keyValueStore.getItem(keyOfUnfinished(id));
    return entered ? JSON.parse(entered) : undefined;
  } catch (error) {
    log.warn('What is unfinished could not be read', error);
    return undefined;
  }
}

/** Words that stand in a field, or that the server hasn't confirmed. A form is kept beyond its sending, and says nothing. */
export async function hasUnsentWords(): Promise<boolean> {
  const drafts = await keyValueStore.multiGet(await unfinishedKeys());
  return drafts.some(([key, entered]) => entered && (key.includes(UNSENT) || !isRecord(entered)));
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
export async function readAllUnfinished<Entered extends object>(folder: string): Promise<Entered[]> {
  try {
    const keys = (await unfinishedKeys()).filter((key) => key.startsWith(keyOfUnfinished(folder)));
    const drafts = await Promise.all(keys.map((key) => readUnfinished<Entered>(key.slice(PREFIX.length))));
    return drafts.filter((draft) => draft !== undefined);
  } catch (error) {
    log.warn('What is unfinished could not be read', error);
    return [];
  }
}

/** It tells of the member's health and is stored unencrypted, so none of it outlives the session. */
export async function forgetUnfinished(): Promise<void> {
  const photos = forgetPhotoDrafts();
  const keys = await unfinishedKeys();
  if (keys.length > 0) await keyValueStore.multiRemove(keys);
  await photos;
}

const unfinishedKeys = async () => (await keyValueStore.getAllKeys()).filter((key) => key.startsWith(PREFIX));
