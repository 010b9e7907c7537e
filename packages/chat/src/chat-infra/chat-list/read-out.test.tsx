import { screen, waitFor, within } from '@testing-library/react-native';
import { AccessibilityInfo } from 'react-native';
import { Routes } from '#/services/src/routes';
import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { renderRoute } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import type { ServerMessage } from '#/wire/src/chat';

const chatId = 'chat-clinician-active';
const text = (words: string, sender_id?: string): ServerMessage => ({ type: 'text', data: { text: words }, sender_id });
const find = (words: string) => screen.findByText(new RegExp(`^\\W?${words}\\?$`), {}, { timeout: 20_000 });
const arrive = async (...messages: ServerMessage[]) => {
  await backend.control(`POST /chats/${chatId}/messages`, { messages });
  await settle();
};

test('a screen reader says each new message once, but neither the history nor what the member wrote', async () => {
  jest.spyOn(AccessibilityInfo, 'isScreenReaderEnabled').mockResolvedValue(true);
  const said = jest.spyOn(AccessibilityInfo, 'announceForAccessibility').mockImplementation();
  const goneTo = jest.spyOn(AccessibilityInfo, 'sendAccessibilityEvent').mockImplementation();
  await logIn('ana');
  await arrive(text('How are you?'));
  await renderRoute(Routes.AppChat, { chatId });
  await find('How are you');
  expect(said).not.toHaveBeenCalled();

  await arrive(text('Since Monday', 'ana'), text('Does it itch?'));
  await find('Does it itch');
  await waitFor(() => expect(said.mock.calls).toEqual([['Does it itch?']]));

  goneTo.mockClear();
  await arrive({ type: 'info_card', data: { title: 'Dr. Patel' } });
  await waitFor(() => expect(goneTo).toHaveBeenCalledTimes(1));
});

test('a clinician says what is asked from her card to the end of the visit, and the app what is before and after', async () => {
  await logIn('ana');
  await arrive(
    { type: 'info_card', data: { title: 'Dr. Ortiz' } },
    text('Hello', 'luis-ortiz'),
    text('Any fever?'),
    { type: 'text_note', data: { text: 'The first visit ended' } },
    text('Thanks', 'ana'),
    text('Where does it hurt?'),
    { type: 'answer', sender_id: 'ana', data: { value: null, display: false } },
    { type: 'info_card', data: { title: 'Dr. Patel' } },
    text('Hello', 'nina-patel'),
    text('Does it itch?'),
    { type: 'text_note', data: { text: 'The visit ended' } },
    text('How was it?'),
  );
  await renderRoute(Routes.AppChat, { chatId });
  await find('How was it');
  const rowOf = (words: string) =>
    screen.getAllByTestId('chat.message.container').find((row) => within(row).queryByText(words))!;
  expect(within(rowOf('Any fever?')).getByText('Dr. Ortiz')).toBeTruthy();
  expect(within(rowOf('Where does it hurt?')).getByText('Zelk')).toBeTruthy();
  expect(within(rowOf('Does it itch?')).getByText('Dr. Patel')).toBeTruthy();
  expect(within(rowOf('The visit ended')).getByText('Zelk')).toBeTruthy();
  expect(screen.getAllByText('You')).toHaveLength(1);
});
