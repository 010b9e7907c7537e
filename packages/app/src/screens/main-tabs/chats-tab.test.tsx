/*
 * Follows one member through the chats tab against a fake backend: a failed first load, a retry, a
 * chat opened and left again, and a refresh that fails. The steps build on each other, so their
 * order matters. The chat "Sore knee" is added while another chat is open, so only a new load on
 * return can show it.
 */
import { screen } from '@testing-library/react-native';
import { NavService } from '#/navigation/src/nav-service';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderApp } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';

const CHATS = 'GET /main/api/v2/homepage';
const SLOW = { timeout: 15_000 };

const pressTab = (name: string) => press(screen.getByRole('button', { name }));

// The limit of 60 seconds leaves room for both slow lookups, which may take 15 seconds each.
test('the list loads at a second try, opens a chat, is fresh on return and outlasts a failed refresh', async () => {
  await logIn('ana');
  await renderApp();
  const mend = backend.fail(CHATS, 'offline');
  await pressTab('Chats');
  const retry = await screen.findByText('Try again', {}, SLOW);
  mend();
  await press(retry);
  expect(screen.getByRole('button', { name: /Ear pain/ })).toHaveTextContent(/Leo · 6 days ago/);

  await press(screen.getByText('Ear pain'));
  expect(NavService.getCurrentRoute()).toMatchObject({ params: { chatId: 'chat-child' } });
  await screen.findByTestId('chatList', {}, SLOW);
  await backend.control('POST /chats', { owner: 'ana', title: 'Sore knee', messages: [{ type: 'text' }] });
  await settle(() => NavService.back());
  expect(await screen.findByText('Sore knee')).toBeOnTheScreen();

  backend.fail(CHATS, 'offline');
  await pressTab('Home');
  await pressTab('Chats');
  expect(screen.getByText('Sore knee')).toBeOnTheScreen();
}, 60_000);
