import type { MessageType } from '../../chat-infra/messages/message-type';
import { UICanvasTypes } from '../../constants';
import { Divider } from './divider';
import { Feedback } from './feedback';
import { IntentsQuickLinks } from './intents-quick-links';
import {
  intentsQuickLinksConverter,
  knowledgeAgentDividerConverter,
  knowledgeAgentFeedbackConverter,
} from './knowledge-converters';

export const knowledgeAgentDivider: MessageType = {
  converter: knowledgeAgentDividerConverter,
  canvas: { [UICanvasTypes.KNOWLEDGE_AGENT_DIVIDER]: Divider },
};

export const messageFeedback: MessageType = {
  converter: knowledgeAgentFeedbackConverter,
  canvas: { [UICanvasTypes.KNOWLEDGE_AGENT_FEEDBACK]: Feedback },
};

export const intentsQuickLinks: MessageType = {
  converter: intentsQuickLinksConverter,
  canvas: { [UICanvasTypes.INTENTS_QUICK_LINKS]: IntentsQuickLinks },
};
