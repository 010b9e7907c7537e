import type { MessageType } from '../../chat-infra/messages/message-type';
import { UICanvasTypes } from '../../constants';
import { TextNote } from './text-note';
import { textNoteConverter } from './text-note-converter';

export const textNote: MessageType = { converter: textNoteConverter, canvas: { [UICanvasTypes.TEXT_NOTE]: TextNote } };
