import type { WarningMessage } from '#/wire/src/messages/notices';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { ScreenMessage } from '../../chat-infra/messages/screen-message';
import { UICanvasTypes } from '../../constants';

declare module '#/chat/src/chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    [UICanvasTypes.WARNING]: { title: string | undefined; body: string | undefined };
  }
}

export function warningConverter(message: WarningMessage): ScreenMessage[] {
  const { title, body } = message.data ?? {};
  return [convertBase(message, { type: UICanvasTypes.WARNING, title, body })];
}
