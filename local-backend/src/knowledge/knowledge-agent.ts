import { InputSubtypes } from '#/wire/src/chat';
import type { SaidMessage } from '#/wire/src/messages/said-message';
import { type Said, say } from '../chats/say';
import { help, helpFor } from '../safety/dangers';
import { topics, UNKNOWN_TOPIC } from './topics';

const nextQuestion: SaidMessage = {
  type: 'input',
  subtype: InputSubtypes.TEXT,
  data: { multiline: true, placeholder: 'Ask a health question' },
};

export function openKnowledgeChat(): Said[] {
  const greeting = 'Hi! Ask me anything about health. I give general information, not a diagnosis.';
  return byAgent([{ type: 'text', data: { text: greeting } }, { type: 'intents_quick_links' }, nextQuestion]);
}

export function answerQuestion(question: string): Said[] {
  const danger = helpFor(question);
  const text = danger ? help[danger] : (topics.find(({ about }) => about.test(question))?.answer ?? UNKNOWN_TOPIC);
  return byAgent([
    { type: 'text', data: { text } },
    { type: 'messageFeedback', data: { should_scroll_to_start: true } },
    { type: 'knowledgeAgentDivider' },
    nextQuestion,
  ]);
}

function byAgent(messages: SaidMessage[]): Said[] {
  return messages.map((message) => say({ ...message, source: 'knowledge_agent' }));
}
