import type { MessageType } from '../../chat-infra/messages/message-type';
import { UISideEffectTypes } from '../../constants';
import { complaint } from './complaint';
import { complaintConverter } from './complaint-converter';

export const complaintMessage: MessageType = {
  canReopen: true,
  converter: complaintConverter,
  sideEffect: { [UISideEffectTypes.COMPLAINT]: complaint },
};
