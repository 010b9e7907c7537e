import { logIn } from '#/testing/src/app';
import { backend } from '#/testing/src/backend';
import { settle } from '#/testing/src/settle';
import { chats } from '../../../../../local-backend/src/chats/chat';
import { pushLiveMessage } from '../../../../../local-backend/src/services/live/live-messages';
import { openChat } from '../../test/open-chat';

const CHAT = 'chat-clinician-active';
const POST = 'POST /main/api/v2/chats/*/messages';
const PHOTO = { text: 'My rash', signedUrl: 'https://photos.test/1.jpg?signature=1', imageSource: 'camera' } as const;

beforeEach(async () => {
  await logIn('ana');
  await backend.control('POST /clock/stop');
});

const sends = async () => {
  const chat = await openChat({ chatId: CHAT });
  const photos = () =>
    chats.current.find(({ id }) => id === CHAT)!.messages.filter(({ data }) => data?.text === PHOTO.text);
  const send = () => chat.engine.onAnswer('text-box', { type: 'text', virtualDoctor: true, data: PHOTO });
  /** As a service does that signs addresses at every load, and notes more than it was told. */
  const rewrite = () => {
    for (const photo of photos())
      photo.data = { ...PHOTO, signedUrl: 'https://photos.test/1.jpg?signature=2', size: 7 };
  };
  return { chat, photos, send, rewrite };
};

test('a photo whose reply was lost is known again in the history, although its address was signed anew', async () => {
  const { chat, photos, send, rewrite } = await sends();
  backend.fail('/live', 'offline');
  backend.fail(POST, 'reply lost', { times: 1 });
  await settle(send);
  rewrite();
  await settle(chat.retry);
  expect(photos()).toHaveLength(1);
  expect(chat.bubbles().filter(({ isError }) => isError)).toEqual([]);
});

test('a photo that the live channel brings before its post is answered is not sent again', async () => {
  const { photos, send, rewrite } = await sends();
  const release = backend.hold(POST);
  backend.fail('/live', 'offline', { times: 1 });
  await settle(send);
  rewrite();
  await settle(() => pushLiveMessage(`ana.${CHAT}`, { id: 'live-1', next_messages: photos() }));
  await release();
  expect([photos().length, backend.requests(POST).length]).toEqual([1, 1]);
});
