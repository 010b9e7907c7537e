import { keepUnfinished, readUnfinished } from '../unfinished';

const noteId = (chatId: string) => `identity/verdict/${chatId}`;

/** The member has shown the vendor everything. Who leaves before the verdict must not be asked for it again. */
export const expectVerdict = (chatId: string, isDue: boolean) =>
  keepUnfinished(noteId(chatId), isDue ? { isDue } : undefined);

export const isVerdictDue = async (chatId: string) => (await readUnfinished(noteId(chatId))) !== undefined;
