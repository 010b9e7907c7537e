import { getFooterComponent, getMessageComponent, hasSideEffect } from '#/chat/src/chat-infra/messages/registry';
import { UICanvasTypes, UIFooterTypes, UISideEffectTypes } from '#/chat/src/constants';
import { registerChatPlugins } from './register-chat-plugins';

/** No converter gives these yet. Whoever adds one adds its bubble, and takes the type off this list. */
const NOT_BUILT = [UICanvasTypes.PRE_SHARE_ME];

test('every screen type has its bubble, its input area or its side effect', () => {
  registerChatPlugins();
  expect([
    ...Object.values(UICanvasTypes).filter((type) => !getMessageComponent(type)),
    ...Object.values(UIFooterTypes).filter((type) => !getFooterComponent(type)),
    ...Object.values(UISideEffectTypes).filter((type) => !hasSideEffect(type)),
  ]).toEqual(NOT_BUILT);
});
