import type { MessageType } from '../../../chat-infra/messages/message-type';
import { UICanvasTypes } from '../../../constants';
import { tamsicConverter } from './tamsic-converter';
import { TamsicResultMessage } from './tamsic-result-message';

export const tamsicResult: MessageType = {
  converter: tamsicConverter,
  canvas: { [UICanvasTypes.TAMSIC_RESULT]: TamsicResultMessage },
};
