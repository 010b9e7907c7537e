import type { PopupMessage } from '#/wire/src/messages/popup';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { ScreenMessage } from '../../chat-infra/messages/screen-message';
import { UISideEffectTypes } from '../../constants';

declare module '../../chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    [UISideEffectTypes.POPUP]: PopupPage;
  }
}

export interface PopupPage {
  imageUrl: string | undefined;
  texts: Partial<Record<'title' | 'firstParagraph' | 'secondParagraph' | 'cta' | 'secondaryButton', string>>;
}

/** The member's own answer has this type too, and no subtype. */
export function popupConverter(message: PopupMessage): ScreenMessage[] {
  if (message.subtype !== 'peds_ear_infection') return [];
  const { title, cta, first_paragraph, second_paragraph, secondary_button } = message.data?.texts ?? {};
  const texts = {
    title,
    cta,
    firstParagraph: first_paragraph,
    secondParagraph: second_paragraph,
    secondaryButton: secondary_button,
  };
  return [convertBase(message, { type: UISideEffectTypes.POPUP, imageUrl: message.data?.image_url, texts })];
}
