import { screen, waitFor } from '@testing-library/react-native';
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
