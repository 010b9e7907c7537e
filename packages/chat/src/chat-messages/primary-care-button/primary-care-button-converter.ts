import type { PrimaryCareButtonMessage } from '#/wire/src/messages/primary-care-button';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { ScreenMessage } from '../../chat-infra/messages/screen-message';
import { UICanvasTypes } from '../../constants';

declare module '#/chat/src/chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    [UICanvasTypes.PRIMARY_CARE_WIDGET]: NonNullable<PrimaryCareButtonMessage['data']>;
  }
}

export function primaryCareButtonConverter(message: PrimaryCareButtonMessage): ScreenMessage[] {
  const { title, icon, button } = message.data ?? {};
  return title && button
    ? [convertBase(message, { type: UICanvasTypes.PRIMARY_CARE_WIDGET, title, icon, button })]
    : [];
}
