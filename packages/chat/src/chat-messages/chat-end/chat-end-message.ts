import type { MessageType } from '../../chat-infra/messages/message-type';
import { UICanvasTypes } from '../../constants';
import { ChatEnd } from './chat-end';
import { chatEndConverter } from './chat-end-converter';

export const chatEnd: MessageType = { converter: chatEndConverter, canvas: { [UICanvasTypes.CHAT_END]: ChatEnd } };
