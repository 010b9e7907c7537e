import { autorun } from 'mobx';
import { backend } from '#/testing/src/backend';
import { settle } from '#/testing/src/settle';
import type { ServerMessage } from '#/wire/src/chat';
import { ChatCanvasListener } from '../chat-infra/chat-canvas/chat-canvas-listener';
import { ChatEngine, type ChatEngineOptions } from '../chat-infra/chat-engine/chat-engine';
import { ChatFooterListener } from '../chat-infra/chat-footer/chat-footer-listener';
import { registerMessageTypes } from '../chat-infra/messages/registry';
import { ChatSideEffectListener } from '../chat-infra/side-effect/chat-side-effect-listener';
import { answerConverter } from '../chat-messages/answer/answer-converter';
import { inputConverter } from '../chat-messages/input/input-converter';
import { questionConverter } from '../chat-messages/question/question-converter';
import { textConverter } from '../chat-messages/text/text-converter';
import { UICanvasTypes, UIFooterTypes } from '../constants';

const Undrawn = () => null;

// Nothing is drawn in these tests.
registerMessageTypes({
  text: { converter: textConverter, canvas: { [UICanvasTypes.TEXT]: Undrawn } },
  answer: { converter: answerConverter, canvas: { [UICanvasTypes.ANSWER]: Undrawn } },
  question: { converter: questionConverter },
  input: { converter: inputConverter },
});

const opened: Array<() => void> = [];

afterEach(() => {
  for (const close of opened.splice(0)) close();
});

export type OpenChat = Awaited<ReturnType<typeof openChat>>;

/** One of Ana's chats with the listeners that its screen has, and a list that shows every row at once. */
export async function openChat(options: Partial<ChatEngineOptions>, { isDrawn = true } = {}) {
  const engine = new ChatEngine({ userId: 'ana', ...options });
  const canvas = new ChatCanvasListener(engine);
  const footer = new ChatFooterListener(engine, { key: 'chat', useCoreChatComponent: false });
  const sideEffects = new ChatSideEffectListener(engine, () => true);
  for (const listener of [sideEffects, canvas, footer]) engine.addListener(listener);
  const stopDrawing = autorun(() => {
    if (isDrawn) for (const { resolve } of canvas.canvasItems) resolve?.();
  });
  opened.push(stopDrawing, () => engine.dispose());
  await settle(engine.initChat);

  return {
    engine,
    canvas,
    footer,
    /** Oldest first. */
    bubbles: () => canvas.canvasItems.filter(({ isLabel }) => !isLabel).reverse(),
    answer: (value: unknown) =>
      engine.onAnswer(footer.footerMessage?._id, { type: 'answer', data: { value, display: String(value) } }),
    write: (text: string) => engine.onAnswer('text-box', { type: 'text', virtualDoctor: true, data: { text } }),
    retry() {
      if (footer.footerMessage?.type !== UIFooterTypes.NETWORK_ERROR) throw new Error('There is nothing to retry');
      footer.footerMessage.onRetry();
    },
    stored: async () => (await backend.control<{ messages: ServerMessage[] }>(`GET /chats/${engine.chatId}`)).messages,
  };
}
