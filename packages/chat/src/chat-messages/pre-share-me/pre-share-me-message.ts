import type { MessageType } from '../../chat-infra/messages/message-type';
import { UICanvasTypes } from '../../constants';
import { meConverter } from './me-converter';
import { PreShareMe } from './pre-share-me';

export const preShareMe: MessageType = {
  converter: meConverter,
  canvas: { [UICanvasTypes.PRE_SHARE_ME]: PreShareMe },
};
