import { Container } from '#/services/src/container';
import { Ids } from '#/services/src/ids';
import type { ServerMessage } from '#/wire/src/chat';
import { getConverter } from './registry';
import type { ChatSessionData, ScreenMessage } from './screen-message';

/**
 * A message that the app doesn't know, or can't read, is reported and costs no other. `held` is what the chat shows
 * already: an answer finds its question there, or among the messages that come with it.
 */
export function convertMessages(
  messages: ServerMessage<unknown>[],
  session?: ChatSessionData,
  held: ScreenMessage[] = [],
): ScreenMessage[] {
  const converted: ScreenMessage[] = [];
  for (const message of messages) {
    try {
      const convert = getConverter(message.type);
      if (!convert) throw new Error('No converter for this type');
      const question = findQuestion(message, converted) ?? findQuestion(message, held);
      converted.push(...convert(aboutPatient(message, session), session, question));
    } catch (error) {
      reportMessageFailure(error, message);
    }
  }
  return converted;
}

/** The last screen message of a question is what takes its answer. */
function findQuestion({ question_info }: ServerMessage<unknown>, among: ScreenMessage[]): ScreenMessage | undefined {
  const id = question_info?.question_id;
  return id ? among.findLast(({ _id }) => _id === id) : undefined;
}

/** What a message opens, and its texts, are about the chat's patient, whoever is active. */
function aboutPatient(message: ServerMessage<unknown>, session: ChatSessionData | undefined): ServerMessage<unknown> {
  const member_id = message.member_id ?? session?.memberId;
  return member_id ? { ...message, member_id, context: { member_id, ...message.context } } : message;
}

export function reportMessageFailure(error: unknown, { type, subtype }: { type: string; subtype?: string }): void {
  Container.getInstance(Ids.ChatExternals).notifyException(
    { error, errorMessage: 'A chat message could not be shown', context: 'chat/src/chat-infra/messages' },
    { type, subtype },
  );
}
