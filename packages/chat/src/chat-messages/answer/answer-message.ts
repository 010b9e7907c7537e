import type { MessageType } from '../../chat-infra/messages/message-type';
import { UICanvasTypes } from '../../constants';
import { Answer } from './answer';
import { answerConverter } from './answer-converter';

export const answer: MessageType = { converter: answerConverter, canvas: { [UICanvasTypes.ANSWER]: Answer } };
