import type { MessageType } from '../../chat-infra/messages/message-type';
import { UICanvasTypes } from '../../constants';
import { PhotoMessage } from './photo-bubble';
import { photoConverter } from './photo-converter';

export const photo: MessageType = { converter: photoConverter, canvas: { [UICanvasTypes.PHOTO]: PhotoMessage } };
