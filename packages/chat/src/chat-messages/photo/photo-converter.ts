import type { PhotoMessage } from '#/wire/src/messages/photo';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { ScreenMessage } from '../../chat-infra/messages/screen-message';
import { UICanvasTypes } from '../../constants';

declare module '#/chat/src/chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    [UICanvasTypes.PHOTO]: { signedUrl: string; tapText: string | undefined; headerTitle: string | undefined };
  }
}

export function photoConverter(message: PhotoMessage): ScreenMessage[] {
  const { signedUrl, tap_text: tapText, header_title: headerTitle } = message.data ?? {};
  return signedUrl ? [convertBase(message, { type: UICanvasTypes.PHOTO, signedUrl, tapText, headerTitle })] : [];
}
