import type { ServerMessage } from '#/wire/src/chat';
import type { FeedbackMessage } from '#/wire/src/messages/knowledge';
import { convertBase } from '../../chat-infra/messages/convert-base';
import type { ScreenMessage } from '../../chat-infra/messages/screen-message';
import { UICanvasTypes } from '../../constants';

export function knowledgeAgentDividerConverter(message: ServerMessage): ScreenMessage[] {
  return [convertBase(message, { type: UICanvasTypes.KNOWLEDGE_AGENT_DIVIDER })];
}

export function knowledgeAgentFeedbackConverter(message: FeedbackMessage): ScreenMessage[] {
  const shouldScrollToStart = message.data?.should_scroll_to_start;
  return [convertBase(message, { type: UICanvasTypes.KNOWLEDGE_AGENT_FEEDBACK, shouldScrollToStart })];
}

export function intentsQuickLinksConverter(message: ServerMessage): ScreenMessage[] {
  return [convertBase(message, { type: UICanvasTypes.INTENTS_QUICK_LINKS })];
}
