import type { MessageType } from '#/chat/src/chat-infra/messages/message-type';
import { UICanvasTypes, UIFooterTypes } from '#/chat/src/constants';
import {
  imageButtonConverter,
  lottieWithTextConverter,
  starFeedbackConverter,
  zelkmdPromoCardConverter,
} from './converters';
import { ImageButton } from './image-button';
import { LottieWithText } from './lottie-with-text';
import { ZelkMdPromoCard } from './zelkmd-promo-card';
import { ZelkMdPromoFooterBridge } from './zelkmd-promo-footer-bridge';

/** The kinds of message that the app adds to the chat's own. */
export const appMessages = {
  imageButton: { converter: imageButtonConverter, canvas: { [UICanvasTypes.IMAGE_BUTTON]: ImageButton } },
  lottieWithText: { converter: lottieWithTextConverter, canvas: { [UICanvasTypes.LOTTIE_WITH_TEXT]: LottieWithText } },
  starFeedback: { converter: starFeedbackConverter },
  zelkmdPromoCard: {
    converter: zelkmdPromoCardConverter,
    canvas: { [UICanvasTypes.ZelkMD_PROMO_CARD]: ZelkMdPromoCard },
  },
  zelkmdPromoFooter: { footer: { [UIFooterTypes.ZelkMD_PROMO]: ZelkMdPromoFooterBridge } },
} satisfies Record<string, MessageType>;
