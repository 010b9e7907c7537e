import type { MessageType } from '../../chat-infra/messages/message-type';
import { UICanvasTypes } from '../../constants';
import { Text } from './text';
import { textConverter } from './text-converter';

export const text: MessageType = { converter: textConverter, canvas: { [UICanvasTypes.TEXT]: Text } };
