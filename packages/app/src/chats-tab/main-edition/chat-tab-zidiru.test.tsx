import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderScreen } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { memberProvider } from '#/utils/src/members/member-provider';
import { refreshChatList } from '../../routers/logged-in/refresh-chat-list';
import { ChatTabZidiru } from './chat-tab-zidiru';
import { getDateText, getDescription } from './row-rules';

const HOMEPAGE = 'GET /main/api/v2/homepage';
const EMPTY = 'You haven’t started any chats yet.';
const SLOW = { timeout: 15_000 };

const startChat = (owner: string, title: string) =>
  backend.control('POST /chats', { owner, title, messages: [{ type: 'text' }] });
const keptTitles = async (owner: string) =>
  (await backend.control<{ title: string }[]>(`GET /chats?owner=${owner}`)).map(({ title }) => title);

test('a list that did not load can be asked for again, opens a chat, and outlasts a failed refresh', async () => {
  await logIn('ben');
  const mend = backend.fail(HOMEPAGE, 'offline');
  await renderScreen(<ChatTabZidiru />);
  const retry = await screen.findByText('Try again', {}, SLOW);
  expect(screen.queryByText(EMPTY)).toBeNull();
  mend();
  await startChat('ben', 'Sore knee');
  await press(retry);

  await press(screen.getByText('Sore knee'));
  await screen.findByTestId('chatList', {}, SLOW);
  backend.fail(HOMEPAGE, 500);
  await settle(() => NavService.back());
  expect(screen.getByText('Sore knee')).toBeOnTheScreen();
}, 60_000);

test('a chat opens whatever its type, and says whose it is and when the visit is', async () => {
  await logIn('ana');
  await memberProvider.addMembersToStore();
  const visitAt = new Date('2030-01-08T15:30').getTime() / 1000;
  const fields = { owner: 'ana', title: 'Sore knee', type: 'pre_health_chat', memberId: 'leo', visitAt };
  await backend.control('POST /chats', { ...fields, messages: [{ type: 'text', data: { text: 'How long?' } }] });
  await renderScreen(<ChatTabZidiru />);
  await press(await screen.findByText('Sore knee', {}, SLOW));
  await screen.findByTestId('chatList', {}, SLOW);
  await settle(() => NavService.back());
  expect(screen.getAllByText('For Leo')[0]).toBeOnTheScreen();
  expect(screen.getByText(/Tue Jan 8, 3:30pm/)).toBeOnTheScreen();
}, 60_000);

test('the chat that was pressed is deleted, once, although another has taken its place meanwhile', async () => {
  await logIn('ben');
  await startChat('ben', 'Sore knee');
  await renderScreen(<ChatTabZidiru />);
  await startChat('ben', 'Fever');
  const action = await screen.findByLabelText('Delete Sore knee', {}, SLOW);
  await settle(() => {
    fireEvent.press(action);
    fireEvent.press(action);
  });
  await press(screen.getByText('Cancel'));
  expect(await keptTitles('ben')).toContain('Sore knee');
  await press(action);
  await press(screen.getByTestId('chat.delete.confirm'));
  await settle(refreshChatList);
  await waitFor(() => expect(screen.queryByText('Sore knee')).toBeNull(), SLOW);
  await settle();
  expect(await keptTitles('ben')).toEqual(['Fever']);
  expect(screen.queryByText(/couldn’t delete/)).toBeNull();
});

test('a screen reader deletes the only chat, which is gone at once and comes back when that fails', async () => {
  await logIn('ben');
  await startChat('ben', 'Sore knee');
  await renderScreen(<ChatTabZidiru />);
  backend.fail('DELETE /main/api/v2/chats');
  const answer = backend.hold('DELETE /main/api/v2/chats');
  fireEvent(screen.getByText('Sore knee'), 'accessibilityAction', { nativeEvent: { actionName: 'rowAction' } });
  await press(await screen.findByTestId('chat.delete.confirm'));
  await screen.findByText(EMPTY, {}, SLOW);
  await answer();
  expect(await screen.findByText(/couldn’t delete/)).toBeOnTheScreen();
  expect(screen.getByText('Sore knee')).toBeOnTheScreen();
});

test('a chat that a clinician has seen is not deleted', async () => {
  await logIn('ana');
  await renderScreen(<ChatTabZidiru />);
  await press(await screen.findByLabelText('Delete Sinus pain', {}, SLOW));
  expect(await screen.findByText('This chat can’t be deleted')).toBeOnTheScreen();
  expect(await keptTitles('ana')).toContain('Sinus pain');
});

test.each([
  [{ firstname: 'Amy', lastname: 'Lee', title: 'MD' }, 'Amy Lee, MD'],
  [{ firstname: 'Lee', lastname: 'Lee' }, 'Lee'],
  [{ lastname: 'Lee' }, 'Lee'],
  [{ title: 'MD' }, 'MD'],
  [{}, undefined],
])('the clinician %j is called %s', (doctor, line) => expect(getDescription(doctor)).toBe(line));

test.each([
  ['anamnestic', false, 'Now'],
  ['primary_care', false, undefined],
  ['anamnestic', true, undefined],
])('the date of a %s chat without a message, visit layout %s, is %s', (type, hasVisitLayout, text) => {
  expect(getDateText({ type }, hasVisitLayout, new Date())).toBe(text);
});
