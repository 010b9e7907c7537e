import { logIn, logOut } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { settle } from '#/testing/src/settle';
import { setChats } from '../../actions/chats';
import { refreshChatList } from '../../routers/logged-in/refresh-chat-list';
import { dispatch, getState } from '../store-holder';
import { getChats3 } from './chats-selectors';
import { deleteCase } from './homepage-cases';

const HOMEPAGE = 'GET /main/api/v2/homepage';
const DELETION = 'DELETE /main/api/v2/chats';
const CHAT = 'chat-new';

const listed = () => getChats3(getState()).map(({ _id }) => _id);

/** The backend has answered; the app gets the reply when the returned function is called. */
async function slowRefresh() {
  const release = backend.hold(HOMEPAGE, { times: 1 });
  await settle(() => void refreshChatList());
  return release;
}

beforeEach(() => logIn('ana'));

test('an older reply does not replace a newer one', async () => {
  const release = await slowRefresh();
  const { id } = await backend.control<{ id: string }>('POST /chats', { owner: 'ana' });
  await refreshChatList();
  await release();
  expect(listed()).toContain(id);
});

test('a reply after the logout stores nothing', async () => {
  const release = await slowRefresh();
  await logOut();
  await release();
  expect(listed()).toEqual([]);
});

test('a reply that still lists a chat does not bring it back, during its deletion or after it', async () => {
  const [first, second] = [await slowRefresh(), await slowRefresh()];
  const finishDeletion = backend.hold(DELETION);
  await settle(() => void deleteCase(CHAT));
  await first();
  expect(listed()).not.toContain(CHAT);
  await finishDeletion();
  await second();
  expect(getState().chatsNew.order).not.toContain(CHAT);
});

test('a chat whose deletion has only lost its answer is gone', async () => {
  backend.fail(DELETION, 'reply lost', { times: 1 });
  expect(await deleteCase(CHAT)).toBe(true);
  expect(listed()).not.toContain(CHAT);
});

test('a refused deletion brings the chat back in its place, unless it has left the list meanwhile', async () => {
  const before = listed();
  backend.fail(DELETION);
  expect(await deleteCase(CHAT)).toBe(false);
  expect(listed()).toEqual(before);

  const deletion = deleteCase(CHAT);
  dispatch(setChats([]));
  await deletion;
  expect(getState().chatsNew.byId).toEqual({});
});

test('a case that can’t be read costs only itself', async () => {
  backend.fail(HOMEPAGE, 200, { body: { cases: [null, {}, { id: 'sound', type: 'intake' }] } });
  await refreshChatList();
  expect(listed()).toEqual(['sound']);
});
