import { screen } from '@testing-library/react-native';
import type { ComponentType, ReactNode } from 'react';
import { View } from 'react-native';
import { fakeSounds } from '#/platform/src/sounds/fake';
import { isCallRunning } from '#/platform/src/video/is-call-running';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { logIn, trackedEvents } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { press, renderScreen } from '#/testing/src/render';
import { settle } from '#/testing/src/settle';
import { Emitter, EVENT_MESSAGE_DID_DELIVERED } from '#/utils/src/events/events';
import type { ServerMessage } from '#/wire/src/chat';
import type { BubbleProps } from '../chat-infra/messages/bubble-props';
import { convertMessages } from '../chat-infra/messages/convert-messages';
import { getMessageComponent, registerMessageTypes } from '../chat-infra/messages/registry';
import type { CanvasType } from '../constants';
import { ChatMessageSoundPlayer, chatSoundListener } from '../utils/chat-message-sound-player';
import { answer } from './answer/answer-message';
import { intentsQuickLinks, messageFeedback } from './knowledge/knowledge-messages';
import { photo } from './photo/photo-message';
import { primaryCareButton } from './primary-care-button/primary-care-button-message';
import { getToUrlLabelCallback } from './text/link-labels';
import { text } from './text/text-message';
import { textNote } from './text-note/text-note-message';
import { warning } from './warning/warning-message';

registerMessageTypes({ answer, text, textNote, warning, photo, primaryCareButton, messageFeedback, intentsQuickLinks });
beforeEach(() => logIn('ana'));

type Message = ServerMessage & Record<string, unknown>;

/** As the newest row of an open chat. */
function bubblesOf(...messages: Message[]) {
  const chat = { isLastMessage: true, footerModel: { chatEngine: {} } };
  return convertMessages(messages).map((message) => drawBubble(Object({ ...message, ...chat })));
}

function drawBubble<Type extends CanvasType>(props: BubbleProps<Type>) {
  const Bubble: ComponentType<BubbleProps<Type>> = getMessageComponent<Type>(props.type)!;
  return <Bubble key={props.runtimeId} {...props} />;
}

const show = (bubbles: ReactNode) => renderScreen(<View>{bubbles}</View>);
const AT_3_07 = new Date(2026, 2, 5, 15, 7).getTime();

test.each<[Message, string | undefined]>([
  [{ type: 'answer', subtype: 'year', data: { display: 1999 } }, '1999'],
  [{ type: 'answer', subtype: 'multi-choice', data: { display: 'Cough,\nFever' } }, 'Cough, Fever'],
  [{ type: 'answer', data: { display: { type: 'appString', value: 'common.yes' } } }, 'Yes'],
  [{ type: 'answer', data: { display: false } }, undefined],
  [{ type: 'answer', subtype: 'year' }, undefined],
  [{ type: 'text', contentful: { text: 'Ours' }, data: { text: 'Theirs' } }, 'Ours'],
  [
    { type: 'text', source: 'virtual_doctor', _id: '1', contentful: { text: 'Ours' }, data: { text: 'Theirs' } },
    'Theirs',
  ],
  [{ type: 'text' }, undefined],
  [
    { type: 'text_note', timestamp: AT_3_07, data: { text: 'Joined {{localDateTime}}{{other}}' } },
    'Joined Mar 05, 3:07 pm',
  ],
  [{ type: 'text_note', data: { text: 'Broken {{localTime' } }, 'Broken {{localTime'],
  [{ type: 'warning', data: { title: 'Careful' } }, undefined],
  [{ type: 'photo' }, undefined],
  [{ type: 'primary_care_button' }, undefined],
])('%j reads %j', async (message, shown) => {
  await show(bubblesOf(message));
  if (shown) expect(screen.getByText(shown, { exact: false })).toBeOnTheScreen();
  else expect(screen.queryByText(/\w/)).toBeNull();
});

test('a message to a clinician is "sending" until the server confirms that very one', async () => {
  const written = { type: 'text', source: 'virtual_doctor', timestamp: 1, data: { text: 'Hello' } };
  const bubbles = bubblesOf(written, written);
  await show(bubbles);
  await settle(() => Emitter.emit(EVENT_MESSAGE_DID_DELIVERED));
  expect(screen.getAllByText('Sending…')).toHaveLength(2);
  await settle(() => Emitter.emit(EVENT_MESSAGE_DID_DELIVERED, AT_3_07, bubbles[0]!.props.runtimeId));
  expect(screen.getAllByText(/Sending…|3:07 PM/).map(({ children }) => children[0])).toEqual(['03:07 PM', 'Sending…']);
});

test.each([
  ['https://zelk-uploads.localhost:4000/a.png', undefined, 'Open the attachment'],
  ['https://zelk-uploads.evil.example/a.png', undefined, 'https://zel...ample/a.png'],
  ['https://a.example/x', 'application/pdf', 'Open the attachment'],
  ['https://a.example/1234567', undefined, 'https://a.example/1234567'],
])('the link %s is labelled', (link, contentType, label) => {
  expect(getToUrlLabelCallback(contentType, undefined)(link, 'url')).toBe(label);
});

test('a thumb is reported when it is chosen, not when it is taken back', async () => {
  await show(bubblesOf({ type: 'messageFeedback' }));
  for (const label of ['It helped', 'It helped', 'It helped', 'It didn’t help'])
    await press(screen.getByLabelText(label));
  expect(
    JSON.stringify(trackedEvents())
      .match(/(?<="button_name":"\w+thumbs_)\w+/gi)
      ?.join()
      .toLowerCase(),
  ).toBe('up,up,down');
  expect(screen.getAllByRole('checkbox', { checked: true })).toEqual([screen.getByLabelText('It didn’t help')]);
});

test('the quick links stand in their own order, two of them under a shorter name', async () => {
  await show(bubblesOf({ type: 'intents_quick_links' }));
  const labels = (await screen.findAllByText(/\w/)).map(({ children }) => children[0]);
  expect(labels).toEqual(['Weight loss', 'Cold or flu', 'Mental health', 'Skin care', 'Lab results']);
});

test('two taps on the primary-care button create one case', async () => {
  await logIn('ben');
  const title = 'chat.primary_care_button.title';
  await show(bubblesOf({ type: 'primary_care_button', data: { title, button: { code: 'common.ok' } } }));
  const release = backend.hold('GET /main/api/v2/chats/primary_care/ongoing_care');
  await press(screen.getByRole('button'));
  await press(screen.getByRole('button'));
  await release();
  expect(backend.requests('POST /main/api/v2/chats')).toHaveLength(1);
});

test.each([
  [true, true, true, false, 1],
  [false, true, true, false, 0],
  [true, false, true, false, 0],
  [true, true, false, false, 0],
  [true, true, true, true, 0],
])('in a chat: %s, sound on: %s, arrived live: %s, in a call: %s plays %i times', async (...given) => {
  const [inChat, sound, isLive, isInCall, times] = given;
  ChatMessageSoundPlayer.inChat = inChat;
  const user = Object.assign(Container.getInstance(Ids.UserProvider), { sound });
  Container.registerProvider(Ids.UserProvider, () => user);
  isCallRunning.next(isInCall);
  await settle(() => chatSoundListener.onChatResponse?.({ chatId: 'c', messages: [{ type: 'text' }] }, isLive));
  expect([...fakeSounds.played.values()][0] ?? 0).toBe(times);
  isCallRunning.next(false);
});
