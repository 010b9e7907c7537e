import type { MessageType } from '../../chat-infra/messages/message-type';
import { UICanvasTypes } from '../../constants';
import { InfoCard } from './info-card';
import { infoCardConverter } from './info-card-converter';

export const infoCard: MessageType = {
  converter: infoCardConverter,
  canvas: { [UICanvasTypes.INFO_CARD]: InfoCard },
};
