import { convertBase } from '#/chat/src/chat-infra/messages/convert-base';
import type { ScreenMessage } from '#/chat/src/chat-infra/messages/screen-message';
import { UICanvasTypes, UINoOpTypes } from '#/chat/src/constants';
import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import { runtimeKey } from '#/services/src/runtime-key';
import type { ServerMessage } from '#/wire/src/chat';
import type { ImageButtonMessage, LottieWithTextMessage, PromoCardMessage } from '#/wire/src/messages/plugins';
import type { ValueHandler } from '#/wire/src/messages/question';
import type { OfferItem } from '#/wire/src/payments';

declare module '#/chat/src/chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    [UICanvasTypes.IMAGE_BUTTON]: { display?: string; icon?: string; value?: unknown; valueHandler?: ValueHandler };
    [UICanvasTypes.LOTTIE_WITH_TEXT]: { displayText: string | undefined };
    [UICanvasTypes.ZelkMD_PROMO_CARD]: { data: OfferItem };
  }
}

const content = () => Container.getInstance(Ids.Content);

export function imageButtonConverter(message: ImageButtonMessage): ScreenMessage[] {
  const { display: wording, icon, options = [] } = message.data ?? {};
  const { value, valueHandler } = options[0] ?? {};
  const display = content().formatStringEx(wording);
  return [convertBase(message, { type: UICanvasTypes.IMAGE_BUTTON, display, icon, value, valueHandler })];
}

export function lottieWithTextConverter(message: LottieWithTextMessage): ScreenMessage[] {
  const { animation_source: source, text } = message.data ?? {};
  const displayText = text && content().getString(runtimeKey(text.value));
  return [convertBase(message, { type: UICanvasTypes.LOTTIE_WITH_TEXT, source, displayText, manualResolve: true })];
}

export function starFeedbackConverter(message: ServerMessage): ScreenMessage[] {
  return [convertBase(message, { type: UINoOpTypes.STAR_FEEDBACK })];
}

export function zelkmdPromoCardConverter(message: PromoCardMessage): ScreenMessage[] {
  const { data } = message;
  if (!data?.resolvedContent) throw new Error('The offer has no texts');
  return [convertBase(message, { type: UICanvasTypes.ZelkMD_PROMO_CARD, data })];
}
