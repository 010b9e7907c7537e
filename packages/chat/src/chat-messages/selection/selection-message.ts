import type { MessageType } from '../../chat-infra/messages/message-type';
import { UISideEffectTypes } from '../../constants';
import { selection } from './selection';
import { selectionAnswerConverter, selectionConverter } from './selection-converter';

export const selectionMessage: MessageType = {
  canReopen: true,
  converter: selectionConverter,
  converters: { selectionAnswer: selectionAnswerConverter },
  sideEffect: { [UISideEffectTypes.SELECTION]: selection },
};
