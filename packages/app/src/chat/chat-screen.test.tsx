import { screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Datasource1, Datasource2 } from '#/chat/src/chat-infra/chat-http/demo/demo-datasource';
import { ChatView } from '#/chat/src/chat-infra/chat-view';
import { hasSideEffect, registerMessageTypes } from '#/chat/src/chat-infra/messages/registry';
import { UISideEffectTypes } from '#/chat/src/constants';
import { NavService } from '#/navigation/src/nav-service';
import { fakeKeepAwake } from '#/platform/src/keep-awake/fake';
import { Routes } from '#/services/src/routes';
import { logIn, reportedErrors } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderRoute, renderScreen } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import type { ServerMessage } from '#/wire/src/chat';
import { setChats } from '../actions/chats';
import { getActiveChat } from '../store/chats/chats-selectors';
import { dispatch, getState } from '../store/store-holder';
import { registerChatPlugins } from './register-chat-plugins';

const OPENING = 'GET /main/api/v2/chats/*';
const SLOW = { timeout: 10_000 };

/** Texts may carry a mark of their direction. */
const reading = (words: string) => new RegExp(`^\\W?${words}\\W?$`);
const find = (words: string) => screen.findByText(reading(words), {}, SLOW);
const said = (text: string): ServerMessage => ({ type: 'text', data: { text } });

async function chatWith(messages: ServerMessage[], fields = {}): Promise<string> {
  const { id } = await backend.control<{ id: string }>('POST /chats', { owner: 'ana', messages, ...fields });
  return id;
}

function Failing(): never {
  throw new Error('Not drawable');
}

beforeEach(async () => {
  registerChatPlugins();
  await logIn('ana');
});

test('every side effect has a handler', () => {
  expect(Object.values(UISideEffectTypes).filter((type) => !hasSideEffect(type))).toEqual([]);
});

test('a chat that is closed during its start switches nothing on, and asks for nothing more', async () => {
  const chatId = await chatWith([said('Hello')]);
  const release = backend.hold(OPENING);
  await renderRoute(Routes.AppChat, { chatId });
  await screen.findByTestId('navigation_back', {}, SLOW);
  await settle(() => NavService.back());
  const asked = backend.requests('/main').length;
  await release();
  expect(backend.requests('/main')).toHaveLength(asked);
  expect(fakeKeepAwake.tags.size).toBe(0);
  expect(getActiveChat(getState())).toBeNull();
});

test('what came while the chat was open is no new message once it is closed', async () => {
  const chatId = await chatWith([said('Hello')]);
  await renderRoute(Routes.AppChat, { chatId });
  await find('Hello');
  dispatch(setChats([{ id: chatId, type: 'anamnestic', unread_messages: 1, chief_case_id: 'case' }]));
  await settle(() => NavService.back());
  expect(getState().chatsNew.byId[chatId]?.unreadCount).toBe(0);
});

test('another chat on the same route takes the first one’s place', async () => {
  const [first, second] = [await chatWith([said('First')]), await chatWith([said('Second')])];
  await renderRoute(Routes.AppChat, { chatId: first });
  await find('First');
  await settle(() => NavService.navigate(Routes.AppChat, { chatId: second }));
  await find('Second');
  expect(screen.queryByText(reading('First'))).toBeNull();
  expect(getActiveChat(getState())).toBe(second);
});

test('closing the upper of two chats makes the lower one active again', async () => {
  const [lower, upper] = [await chatWith([said('Lower')]), await chatWith([said('Upper')])];
  await renderRoute(Routes.AppChat, { chatId: lower });
  await find('Lower');
  await settle(() => NavService.navigate(Routes.UrgentCareChat, { chatId: upper }));
  await find('Upper');
  await settle(() => NavService.back());
  expect(getActiveChat(getState())).toBe(lower);
  expect(fakeKeepAwake.tags.size).toBe(1);
  await settle(() => NavService.back());
  expect(fakeKeepAwake.tags.size).toBe(0);
});

test('a question that can’t be drawn is reported, and leaves the conversation and a way to load it again', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {});
  const chatId = await chatWith([said('Hello'), { type: 'input', subtype: 'text', data: {} }]);
  await import('./app-chat-screen');
  registerMessageTypes({ failing: { footer: { 'footer/input': Failing } } });
  await renderRoute(Routes.AppChat, { chatId });
  const retry = await find('Try again');
  expect(JSON.stringify(reportedErrors())).toContain('Not drawable');
  const opened = backend.requests(OPENING).length;
  await press(retry);
  expect(backend.requests(OPENING)).toHaveLength(opened + 1);
  await find('Hello');
});

test.each([
  ['active', true],
  ['none', false],
])('a care plan that is %s opens the tab bar: %s', async (carePlanStatus, isOpen) => {
  const chatId = await chatWith([said('Hello')], { carePlanStatus });
  await renderScreen(
    <ChatView screenKey="" userId="ana" chatId={chatId} renderCarePlan={() => <Text>The plan</Text>} />,
  );
  await find('Hello');
  const tab = screen.queryByRole('tab', { name: 'Care Plan' });
  expect(tab !== null).toBe(isOpen);
  if (!tab) return;
  await press(tab);
  await find('The plan');
});

test('the demos play one after the other without the backend', async () => {
  await renderScreen(<ChatView screenKey="" userId="ana" datasources={[Datasource1, Datasource2]} />);
  for (const answer of ['Start', 'Yes', 'No']) {
    await press(await screen.findByRole('button', { name: reading(answer) }, SLOW));
    await waitFor(() => expect(screen.queryByTestId('chat.footer')).toBeNull());
  }
  await find('That was the first demo.');
  await screen.findByRole('button', { name: reading('Start') }, SLOW);
  expect(backend.requests('POST /main/api/v2/chats')).toEqual([]);
});
