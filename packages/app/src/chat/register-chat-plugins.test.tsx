import { getFooterComponent, getMessageComponent, hasSideEffect } from '#/chat/src/chat-infra/messages/registry';
import { UICanvasTypes, UIFooterTypes, UISideEffectTypes } from '#/chat/src/constants';
import { registerChatPlugins } from './register-chat-plugins';

test('every screen type has its bubble, its input area or its side effect', () => {
  registerChatPlugins();
  expect([
    ...Object.values(UICanvasTypes).filter((type) => !getMessageComponent(type)),
    ...Object.values(UIFooterTypes).filter((type) => !getFooterComponent(type)),
    ...Object.values(UISideEffectTypes).filter((type) => !hasSideEffect(type)),
  ]).toEqual([]);
});
