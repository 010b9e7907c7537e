import type { ServerCase } from '#/wire/src/chat';
import { mix } from '../../api/mix';
import { expectHomepageCases } from '../../store/chats/homepage-cases';

/** Stores the homepage's chats, and resolves with whether they could be read. If not, the list stays. */
export async function refreshChatList(): Promise<boolean> {
  const storeCases = expectHomepageCases();
  const cases = await refreshChats();
  if (cases) storeCases(cases);
  return cases !== undefined;
}

/** The homepage's cases as the backend sent them; nothing when it can't be read. */
export async function refreshChats(): Promise<ServerCase[] | undefined> {
  const cases = (await mix.getHomepage())?.cases;
  return Array.isArray(cases) ? cases : undefined;
}
