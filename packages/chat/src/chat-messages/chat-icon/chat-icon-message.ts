import type { MessageType } from '../../chat-infra/messages/message-type';
import { UICanvasTypes } from '../../constants';
import { ChatIcon } from './chat-icon';
import { chatIconConverter } from './chat-icon-converter';

export const chatIcon: MessageType = { converter: chatIconConverter, canvas: { [UICanvasTypes.CHAT_ICON]: ChatIcon } };
