import type { MessageType } from '../../chat-infra/messages/message-type';
import { UICanvasTypes } from '../../constants';
import { ActionCard } from './action-card';
import { actionCardConverter } from './action-card-converter';

export const actionCard: MessageType = {
  converter: actionCardConverter,
  canvas: { [UICanvasTypes.ACTION_CARD]: ActionCard },
};
