/*
 * Builds the messages of a chat on general health topics. Opening it returns a greeting and a text
 * field, a typed question returns buttons with topics, and the chosen button returns a ready
 * answer and the text field again. No state is kept between these calls: a topic’s name is both
 * the button’s value and the key for finding its answer.
 */
import { InputSubtypes } from '#/wire/src/chat';
import type { SaidMessage } from '#/wire/src/messages/said-message';
import { WHO_ANSWERS } from '../catalogue/cares';
import { suggestFor } from '../catalogue/search';
import { type Said, say } from '../chats/say';
import { WHO_HELPS } from '../safety/dangers';
import { topics } from './topics';

const nextQuestion: SaidMessage = {
  type: 'input',
  subtype: InputSubtypes.TEXT,
  data: { multiline: true, placeholder: 'Ask a health question' },
};

export function openKnowledgeChat(): Said[] {
  const greeting = 'Hi! Ask me anything about health. I give general information, not a diagnosis.';
  return byAgent([{ type: 'text', data: { text: greeting } }, { type: 'intents_quick_links' }, nextQuestion]);
}

/** The words that were typed only choose which topics are offered. */
export function offerTopics(question: string): Said[] {
  const fitting = suggestFor(topics, question);
  // When nothing fits, the whole list is offered rather than no topic.
  const options = (fitting.length ? fitting : topics).map(({ name }) => ({ value: name, display: name }));
  return byAgent([
    { type: 'text', data: { text: `${WHO_HELPS}\n\nI can tell you about these:` } },
    {
      type: 'question',
      subtype: 'button',
      data: { options: [...options, { value: 'none', display: 'Something else', secondary: true }] },
    },
  ]);
}

export function answerOnTopic(chosen: unknown): Said[] {
  // "Something else" sends none, which no topic is called, so WHO_ANSWERS.adult is the reply.
  const topic = topics.find(({ name }) => name === chosen);
  return byAgent([
    { type: 'text', data: { text: topic?.answer ?? WHO_ANSWERS.adult } },
    { type: 'messageFeedback', data: { should_scroll_to_start: true } },
    { type: 'knowledgeAgentDivider' },
    nextQuestion,
  ]);
}

function byAgent(messages: SaidMessage[]): Said[] {
  return messages.map((message) => say({ ...message, source: 'knowledge_agent' }));
}
