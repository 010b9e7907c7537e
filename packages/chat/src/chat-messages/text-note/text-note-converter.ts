import type { TextNoteMessage } from '#/wire/src/messages/notices';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { ScreenMessage } from '../../chat-infra/messages/screen-message';
import { UICanvasTypes } from '../../constants';

declare module '#/chat/src/chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    [UICanvasTypes.TEXT_NOTE]: { text: string | undefined };
  }
}

export function textNoteConverter(message: TextNoteMessage): ScreenMessage[] {
  return [convertBase(message, { type: UICanvasTypes.TEXT_NOTE, text: message.data?.text })];
}
