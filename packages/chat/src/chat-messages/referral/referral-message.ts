import type { MessageType } from '../../chat-infra/messages/message-type';
import { UICanvasTypes } from '../../constants';
import { Referral } from './referral';
import { referralConverter } from './referral-converter';

export const referral: MessageType = {
  converter: referralConverter,
  canvas: { [UICanvasTypes.REFERRAL_WIDGET]: Referral },
};
