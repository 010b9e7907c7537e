import { api } from '#/drelmpy-http-api-client/src/api';
import { makeOnce } from '#/http-client/src/make-once';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { ChatStartRecord, InitialMessage, NewCase, ServerCase, ServerMessage } from '#/wire/src/chat';
import { resetAtLogout } from '../async/session-scope';

/** A case that nobody has gone on with holds no more than this. */
const FIRST_MESSAGES = 20;

/** By so much the phone's clock may be ahead of the service's, in milliseconds. */
const CLOCK_DIFFERENCE = 5 * 60 * 1000;

/** The cases that the app has got since it was opened. Each belongs to the request that it was the answer to. */
const started = new Set<string>();
resetAtLogout(() => started.clear());

/** Creates the case of a new chat, and only one when the answer is lost and the member tries again. */
export async function startCase(
  newCase: NewCase,
  options?: { timeout?: number; signal?: AbortSignal },
): Promise<ChatStartRecord> {
  const known = new Set(Container.getInstance(Ids.ChatSideEffects).getListedChatIds());
  const since = Date.now() - CLOCK_DIFFERENCE;
  // The same choice is searched for anew each time.
  const { search_session_id, ...request } = newCase;
  const record = await makeOnce(
    { newCase: request },
    () => api.createCase(newCase, options),
    () => findCase(newCase, known, since),
  );
  started.add(record.id);
  return record;
}

/** Among the new cases that the app didn't know, the one that begins as asked and in which the member has said nothing since. */
async function findCase(newCase: NewCase, known: Set<string>, since: number): Promise<ChatStartRecord | undefined> {
  const { member_id, type, messages = [] } = newCase;
  const mayBeIt = (one: ServerCase) =>
    !known.has(one.id) &&
    !started.has(one.id) &&
    (!member_id || one.member_id === member_id) &&
    // The service gives a case in which something was said a type of its own.
    (messages.length > 0 || one.type === type);
  const { cases } = await api.getCasesWithContent({});
  for (const { id } of cases.filter(mayBeIt)) {
    const record = await api.getCase(id, { messagesLimit: FIRST_MESSAGES });
    const said = (record.visits ?? []).flatMap((visit) => visit.messages ?? []);
    if (said.every(({ timestamp = since }) => timestamp >= since) && holdsOnly(messages, said)) return record;
  }
  return undefined;
}

function holdsOnly(asked: InitialMessage[], messages: ServerMessage[]): boolean {
  const { userId } = Container.getInstance(Ids.UserProvider);
  const own = messages.filter(({ sender_id }) => sender_id === userId);
  const isSame = ({ data }: ServerMessage, said: InitialMessage | undefined) =>
    said !== undefined && Object.entries(said.data).every(([field, value]) => data?.[field] === value);
  return own.length === asked.length && own.every((message, index) => isSame(message, asked[index]));
}
