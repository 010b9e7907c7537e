import { random } from '#/platform/src/random';
import type { ServerMessage } from '#/wire/src/chat';
import type { ScreenType } from '../../constants';
import type { FieldsOf, MessageBase, MessageOf } from './screen-message';

/** Every screen message is built here: the server message's fields, with its screen type's own laid over them. */
export function convertBase<Type extends ScreenType>(
  message: Omit<ServerMessage<unknown>, 'type'>,
  overrides: { type: Type } & FieldsOf<NoInfer<Type>> & Partial<MessageBase>,
): MessageOf<Type> {
  return { ...message, contentContext: message.context, ...overrides, runtimeId: random.uuid() };
}
