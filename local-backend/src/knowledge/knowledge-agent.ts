import { InputSubtypes, SERVER_ID, type ServerMessage } from '#/wire/src/chat';
import type { FeedbackMessage } from '#/wire/src/messages/knowledge';
import { topics, UNKNOWN_TOPIC } from './topics';

const nextQuestion: ServerMessage = {
  type: 'input',
  subtype: InputSubtypes.TEXT,
  data: { multiline: true, placeholder: 'Ask a health question' },
};

export function openKnowledgeChat(): ServerMessage[] {
  const greeting = 'Hi! Ask me anything about health. I give general information, not a diagnosis.';
  return byAgent([{ type: 'text', data: { text: greeting } }, { type: 'intents_quick_links' }, nextQuestion]);
}

export function answerQuestion(question: string): ServerMessage[] {
  const text = topics.find(({ about }) => about.test(question))?.answer ?? UNKNOWN_TOPIC;
  return byAgent([
    { type: 'text', data: { text } },
    { type: 'messageFeedback', data: { should_scroll_to_start: true } } satisfies FeedbackMessage,
    { type: 'knowledgeAgentDivider' },
    nextQuestion,
  ]);
}

function byAgent(messages: ServerMessage[]): ServerMessage[] {
  return messages.map((message) => ({ ...message, sender_id: SERVER_ID, source: 'knowledge_agent' }));
}
