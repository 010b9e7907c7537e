import type { ChatIconMessage } from '#/wire/src/messages/notices';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { ScreenMessage } from '../../chat-infra/messages/screen-message';
import { UICanvasTypes } from '../../constants';

declare module '#/chat/src/chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    [UICanvasTypes.CHAT_ICON]: { name: string | undefined };
  }
}

export function chatIconConverter(message: ChatIconMessage): ScreenMessage[] {
  return [convertBase(message, { type: UICanvasTypes.CHAT_ICON, name: message.data?.name })];
}
