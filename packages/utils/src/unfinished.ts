import { inThisSession } from './async/session-scope';
import { createLogger } from './logging/create-logger';
import { sealedStore } from './sealed-store';

const log = createLogger('utils/src/unfinished');

// What the member has begun and not finished outlasts the app until the session ends: drafts of messages, under the chat's
// id, and what was sent and has no answer yet. A form keeps nothing.

const UNSENT = '/unsent/';

/** What a chat keeps of the answers that the server hasn't confirmed begins with this. */
export const unsentIn = (chatId: string) => `${chatId}${UNSENT}`;

/** The chats with such answers. */
export async function chatsWithUnsent(): Promise<string[]> {
  const unsent = (await sealedStore.readAll()).filter(({ id }) => id.includes(UNSENT));
  return [...new Set(unsent.map(({ id }) => id.slice(0, id.indexOf(UNSENT))))];
}

interface TextBox {
  /** Somebody is in the middle of a sentence. */
  draft: { isBeingWritten: boolean; flush: () => void };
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

/** Before the session ends: what was typed last isn't kept yet. */
export function keepOpenDrafts(): void {
  for (const { draft } of textBoxes.values()) draft.flush();
}

/** The member has chosen to do something else. */
export function stopWritingIn(chatId: string): void {
  const textBox = textBoxes.get(chatId);
  if (textBox) textBox.draft.isBeingWritten = false;
}

/** Puts words that could not be sent into the chat's text box again, before what has been typed since. */
export async function returnWords(chatId: string, words: string): Promise<void> {
  const textBox = textBoxes.get(chatId);
  if (!words || textBox) return textBox?.takeBack(words);
  const isSameSession = inThisSession();
  const typed = await readDraft(chatId);
  if (isSameSession()) keepDraft(chatId, beforeTyped(words, typed));
}

export function beforeTyped(words: string, typed: string | undefined): string {
  return typed ? `${words}\n${typed}` : words;
}

/** The text of a chat's text box. After a message was sent it is empty, and nothing is kept. */
export const keepDraft = (chatId: string, text: string) => keep(chatId, text || undefined);

export async function readDraft(chatId: string): Promise<string | undefined> {
  const text = await read(chatId);
  return typeof text === 'string' ? text : undefined;
}

/** Keeps something until its outcome is known, and nothing is left to keep. */
export const keepUnfinished = (id: string, entered: object | undefined) => keep(id, entered);

export async function readUnfinished<Entered extends object>(id: string): Promise<Entered | undefined> {
  return (await read(id)) as Entered | undefined;
}

function keep(id: string, value: unknown): void {
  sealedStore.write(id, value).catch((error) => log.warn('What is unfinished could not be kept', error));
}

const read = (id: string): Promise<unknown> =>
  sealedStore.read(id).catch((error) => log.warn('What is unfinished could not be read', error));

/** Words that stand in a text box, or that the server hasn't confirmed. */
export async function hasUnsentWords(): Promise<boolean> {
  const entries = await sealedStore.readAll();
  return entries.some(({ id, value }) => id.includes(UNSENT) || typeof value === 'string');
}

/** What is kept of payments that are under way begins with this. The member has written nothing of it. */
export const PAYMENTS = 'payments/';

/** All whose ids begin with this. */
export async function readAllUnfinished<Entered extends object>(folder: string): Promise<Entered[]> {
  try {
    const entries = (await sealedStore.readAll()).filter(({ id }) => id.startsWith(folder));
    return entries.map(({ value }) => value as Entered);
  } catch (error) {
    log.warn('What is unfinished could not be read', error);
    return [];
  }
}

/** The member leaves, and knows it. */
export const forgetUnfinished = (): Promise<void> => sealedStore.clear();

/** After an expired login it waits for the member, until somebody else logs in. */
export const forgetUnfinishedOfOthers = (): Promise<void> => sealedStore.clearOthers();
