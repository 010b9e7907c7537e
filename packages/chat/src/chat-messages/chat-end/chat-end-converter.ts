import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { ChatEndMessage } from '#/wire/src/messages/chat-end';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { ScreenMessage } from '../../chat-infra/messages/screen-message';
import { UICanvasTypes } from '../../constants';
import { textOf } from '../../utils/content-text';

declare module '#/chat/src/chat-infra/messages/screen-message' {
  interface ScreenMessageFields {
    [UICanvasTypes.CHAT_END]: { itemData: ConditionItem };
  }
}

interface ConditionItem {
  name: string;
  conditionId: string;
  allConditions: string[];
  isAlpha?: boolean;
  isSevere?: boolean;
}

export function chatEndConverter(message: ChatEndMessage): ScreenMessage[] {
  const condition = message.data?.condition;
  if (!condition) return [];
  const { id: conditionId, is_alpha: isAlpha, is_severe: isSevere } = condition;
  const name = textOf(Container.getInstance(Ids.Content).getCondition(conditionId, 'name', message.context));
  if (!name) throw new Error('The content lacks the condition that the chat ends in');
  const itemData = { name, conditionId, allConditions: [conditionId], isAlpha, isSevere };
  return [convertBase(message, { type: UICanvasTypes.CHAT_END, itemData })];
}
