import type { InfoCardData, InfoCardMessage } from '#/wire/src/messages/info-card';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { ScreenMessage } from '../../chat-infra/messages/screen-message';
import { UICanvasTypes } from '../../constants';

declare module '#/chat/src/chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    [UICanvasTypes.INFO_CARD]: { data?: InfoCardData };
  }
}

export function infoCardConverter(message: InfoCardMessage): ScreenMessage[] {
  return [convertBase(message, { type: UICanvasTypes.INFO_CARD, data: message.data })];
}
