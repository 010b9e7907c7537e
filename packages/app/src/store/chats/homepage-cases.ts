import { api } from '#/drelmpy-http-api-client/src/api';
import { getStatus } from '#/http-client/src/get-status';
import { makeOnce } from '#/http-client/src/make-once';
import { inThisSession, resetAtLogout } from '#/utils/src/async/session-scope';
import { createLogger } from '#/utils/src/logging/create-logger';
import { memberProvider } from '#/utils/src/members/member-provider';
import type { ServerCase } from '#/wire/src/chat';
import { removeChat, setChats, setHidden } from '../../actions/chats';
import { dispatch, getState } from '../store-holder';

const log = createLogger('app/src/store/chats/homepage-cases');

let lastRequested = 0;
let lastStored = 0;
const beingDeleted = new Set<string>();
/** For each deleted case, the last request whose reply may still list it. */
const deleted = new Map<string, number>();

resetAtLogout(() => {
  beingDeleted.clear();
  deleted.clear();
});

/**
 * Call it just before asking for the homepage, and hand the reply's cases to the function that it returns. That one
 * drops a reply that was overtaken or that outlasted the login, and never brings a deleted chat back.
 *
 *     const storeCases = expectHomepageCases();
 *     storeCases((await api.getHomepage()).cases);
 */
export function expectHomepageCases(): (cases: ServerCase[] | undefined) => void {
  const isSameSession = inThisSession();
  lastRequested += 1;
  const request = lastRequested;
  return (cases) => {
    if (!isSameSession() || request < lastStored) return;
    lastStored = request;
    const kept = readableCases(cases).filter(({ id }) => request > (deleted.get(id) ?? 0));
    dispatch(setChats(kept));
    refreshFamily(kept);
    for (const id of beingDeleted) setHiddenIfHeld(id, true);
  };
}

/** A child who was added in a chat is known by name only once the members are read again. */
function refreshFamily(cases: ServerCase[]): void {
  const isNew = ({ member_id }: ServerCase) => member_id && !memberProvider.getMemberById(member_id);
  if (memberProvider.dependentMembers.length && cases.some(isNew)) void memberProvider.addMembersToStore();
}

/** A case without an id can't be opened or deleted, and costs only itself. */
export function readableCases(cases: ServerCase[] = []): ServerCase[] {
  const readable = cases.filter((serverCase) => serverCase?.id);
  if (readable.length < cases.length) log.warn('The backend lists cases without an id');
  return readable;
}

/** The chat leaves the store's list at once, and comes back if the backend refuses. Resolves with whether it is gone. */
export async function deleteCase(id: string): Promise<boolean> {
  const isSameSession = inThisSession();
  beingDeleted.add(id);
  setHiddenIfHeld(id, true);
  try {
    await makeOnce<unknown>(
      { removed: id },
      () => api.removeCase(id),
      () => isMissing(id),
    );
    if (isSameSession()) {
      deleted.set(id, lastRequested);
      dispatch(removeChat(id));
    }
    return true;
  } catch (error) {
    log.error('error while removing chat', error);
    setHiddenIfHeld(id, false);
    return false;
  } finally {
    beingDeleted.delete(id);
  }
}

/** True once the server no longer has the chat. */
async function isMissing(id: string): Promise<true | undefined> {
  try {
    await api.getCase(id, { messagesLimit: 1 });
  } catch (error) {
    if (getStatus(error) === 404) return true;
    throw error;
  }
  return undefined;
}

/** For an unknown id the reducer would make a record of nothing but the mark. */
function setHiddenIfHeld(id: string, isHidden: boolean): void {
  if (getState().chatsNew.byId[id]) dispatch(setHidden(id, isHidden));
}
