import type { MessageType } from '../../chat-infra/messages/message-type';
import { UICanvasTypes } from '../../constants';
import { warningConverter } from './warning-converter';
import { WarningText } from './warning-text';

export const warning: MessageType = { converter: warningConverter, canvas: { [UICanvasTypes.WARNING]: WarningText } };
