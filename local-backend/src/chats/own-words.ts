import { InputSubtypes, type ServerMessage } from '#/wire/src/chat';
import type { Chat } from './chat';

/** What the member has typed, in an interview or to a clinician, the oldest first. */
export function ownWordsIn({ messages, ownerId }: Pick<Chat, 'messages' | 'ownerId'>): string[] {
  const prompts = messages.filter(asksForWords);
  return messages
    .filter(({ sender_id }) => sender_id === ownerId)
    .flatMap(({ type, data, question_info }) => {
      if (type === 'text') return [String(data?.text ?? '')];
      const isTyped = prompts.some(({ _id }) => _id === question_info?.question_id);
      return isTyped && typeof data?.value === 'string' ? [data.value] : [];
    });
}

/** What is asked for in a single line is a name. */
export function asksForWords({ type, subtype, data }: ServerMessage): boolean {
  return type === 'input' && subtype === InputSubtypes.TEXT && data?.multiline === true;
}
