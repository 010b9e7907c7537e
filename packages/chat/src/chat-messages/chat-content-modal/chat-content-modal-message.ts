import type { MessageType } from '../../chat-infra/messages/message-type';
import { UISideEffectTypes } from '../../constants';
import { ChatContentModal } from './chat-content-modal';
import { chatContentModalConverter } from './chat-content-modal-converter';

export const chatContentModal: MessageType = {
  canReopen: true,
  converter: chatContentModalConverter,
  sideEffect: { [UISideEffectTypes.CHAT_CONTENT_MODAL]: ChatContentModal },
};
