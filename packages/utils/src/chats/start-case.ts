import { api } from '#/drelmpy-http-api-client/src/api';
import { makeOnce } from '#/http-client/src/make-once';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { ChatStartRecord, InitialMessage, NewCase, ServerCase, ServerMessage } from '#/wire/src/chat';

/** A case that nobody has gone on with holds no more than this. */
const FIRST_MESSAGES = 20;

/** Creates the case of a new chat, and only one when the answer is lost and the member tries again. */
export function startCase(
  newCase: NewCase,
  options?: { timeout?: number; signal?: AbortSignal },
): Promise<ChatStartRecord> {
  const known = new Set(Container.getInstance(Ids.ChatSideEffects).getListedChatIds());
  // The same choice is searched for anew each time.
  const { search_session_id, ...request } = newCase;
  return makeOnce(
    { newCase: request },
    () => api.createCase(newCase, options),
    () => findCase(newCase, known),
  );
}

/** Among the cases that the app didn't know, the one that begins as asked and in which the member has said nothing since. */
async function findCase(newCase: NewCase, known: Set<string>): Promise<ChatStartRecord | undefined> {
  const { member_id, type, messages = [] } = newCase;
  const mayBeIt = (one: ServerCase) =>
    !known.has(one.id) &&
    (!member_id || one.member_id === member_id) &&
    // The service gives a case in which something was said a type of its own.
    (messages.length > 0 || one.type === type);
  const { cases } = await api.getCasesWithContent({});
  for (const { id } of cases.filter(mayBeIt)) {
    const record = await api.getCase(id, { messagesLimit: FIRST_MESSAGES });
    if (holdsOnly(messages, record)) return record;
  }
  return undefined;
}

function holdsOnly(asked: InitialMessage[], { visits = [] }: ChatStartRecord): boolean {
  const { userId } = Container.getInstance(Ids.UserProvider);
  const own = visits.flatMap(({ messages = [] }) => messages).filter(({ sender_id }) => sender_id === userId);
  const isSame = ({ data }: ServerMessage, said: InitialMessage | undefined) =>
    said !== undefined && Object.entries(said.data).every(([field, value]) => data?.[field] === value);
  return own.length === asked.length && own.every((message, index) => isSame(message, asked[index]));
}
