import { InputSubtypes } from '#/wire/src/chat';
import type { SaidMessage } from '#/wire/src/messages/said-message';
import { searchSentence } from '../catalogue/search';
import { type Said, say } from '../chats/say';
import { HELP, IN_DANGER, soundsDangerous } from '../safety/dangers';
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

/** Words that sound like a danger only make it ask. After a No it answers what was asked. */
export function answerQuestion(question: string, isInDanger?: boolean): Said[] {
  if (isInDanger === undefined && soundsDangerous(question)) {
    return byAgent([
      { type: 'text', data: { text: IN_DANGER } },
      { type: 'question', subtype: 'yes-no', data: {} },
    ]);
  }
  const [topic] = searchSentence(topics, question);
  const text = isInDanger ? HELP : (topic?.answer ?? UNKNOWN_TOPIC);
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
