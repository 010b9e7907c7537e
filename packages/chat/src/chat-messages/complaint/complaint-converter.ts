import type { ComplaintMessage, SearchQuestionData } from '#/wire/src/messages/complaint';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { ScreenMessage } from '../../chat-infra/messages/screen-message';
import { UISideEffectTypes } from '../../constants';

declare module '#/chat/src/chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    [UISideEffectTypes.COMPLAINT]: { memberId: string | undefined; data: SearchQuestionData | undefined };
  }
}

export function complaintConverter(message: ComplaintMessage): ScreenMessage[] {
  return [convertBase(message, { type: UISideEffectTypes.COMPLAINT, memberId: message.member_id, data: message.data })];
}
